using Game.Data;
using Game.Levels;

namespace Game.Offers;

/// <summary>Offers the timeline pack until it has been bought in the current timeline, but not where its coins buy nothing.</summary>
public sealed class TimelinePackRuleConfig : EraLevelBasedPopupRuleConfig
{
    public string ProductId = "timeline_pack";

    private bool IsBoughtInTimeline => DataManager.Instance.GetSaveableData<ProductRepositoryData>().ProductSaveDatas
        .Exists(product => product.id == ProductId && product.purchasedInTimeline > 0);

    private static bool CoinsBuyUpgrades => GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType == CurrencyType.Coin;

    /// <summary>True if the product has something to give to this player.</summary>
    public bool IsUseful() => CoinsBuyUpgrades && !IsBoughtInTimeline;

    public override bool CanShow() => IsUseful() && base.CanShow();
}
