namespace Game.Offers;

/// <summary>The starter pack removes ads too, so it has the same condition as the no-ads offer.</summary>
public sealed class StarterPackRuleConfig : NoAdsRuleConfig;
