using Engine;
using Game.Integration;
using Game.Integration.Screens;

namespace Game.Hero.Screens;

/// <summary>Rewarded ad button that opens a common chest. Hidden at the daily limit.</summary>
public sealed class CommonChestRwButton : GenericRewardedAdButton
{
    public CommonChestRwButton(float size = 46)
        : base(size) => Setup(Tables.Get<RWAdSource>("ads/common_chest"));

    public override void UpdateView()
    {
        Active = CanClaimForFree || !IsReachedDailyLimit;
        base.UpdateView();
    }
}
