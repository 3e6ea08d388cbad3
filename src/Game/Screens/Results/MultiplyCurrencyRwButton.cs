using Game.Core;
using Game.Integration;
using Game.Integration.Screens;

namespace Game.Screens;

/// <summary>Rewarded ad button that multiplies a run's earnings. The parent panel displays the amount.</summary>
public sealed class MultiplyCurrencyRwButton : CountedRwButton
{
    public MultiplyCurrencyRwButton()
        : base(RwSourcesContainer.Current.MultiplyCurrency, size: 84) => Text = "video".SpriteName();

    public override void UpdateView()
    {
        base.UpdateView();
        LooksDisabled = IsReachedDailyLimit;
    }
}
