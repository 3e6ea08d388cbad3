using Game.Integration;

namespace Game.Offers;

/// <summary>The starter pack removes ads too, so it is offered at the same time. Without ads, it still holds diamonds and keys.</summary>
public sealed class StarterPackRuleConfig : NoAdsRuleConfig
{
    public override bool IsUseful() => AdData.Current.isAdsEnabled && AdManager.Instance.IsGracePeriodOver;
}
