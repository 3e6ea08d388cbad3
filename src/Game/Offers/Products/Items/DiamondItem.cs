using Game.Data;
using Game.Integration;

namespace Game.Offers;

public sealed class DiamondItem : CurrencyItem
{
    public DiamondItem() => RewardType = RewardType.Diamond;

    public override void Purchase() => PurchaseFree("iap_completed");

    public override void PurchaseFree(string source)
    {
        base.Purchase();
        OmbreluxIntegrationManager.Instance.OmbreluxLogger.DiamondEarned(source, (int)amount);
    }
}
