using Game.Core;

namespace Game.Integration.Screens;

/// <summary>Rewarded ad button that opens a common chest. Hidden at the daily limit.</summary>
public sealed class CommonChestRwButton : RWAdButton
{
    public CommonChestRwButton()
        : base(RwSourcesContainer.Current.CommonChest) =>
        Text = $"{"video".SpriteName()} Free";

    public override void UpdateView()
    {
        base.UpdateView();
        Active = !IsReachedDailyLimit;
    }
}
