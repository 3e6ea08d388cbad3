namespace Game.Offers;

/// <summary>Offers the timeline pack until it has been bought in the current timeline.</summary>
public sealed class TimelinePackRuleConfig : EraLevelBasedPopupRuleConfig
{
    public string ProductId = "timeline_pack";

    public override bool CanShow() => base.CanShow() &&
        !ProductRepositoryData.Current.ProductSaveDatas.Exists(product => product.id == ProductId && product.purchasedInTimeline > 0);
}
