using Game.Data;
using Game.Integration;

namespace Game.Offers;

public sealed class DiamondItem : CurrencyItem
{
    public DiamondItem() => RewardType = RewardType.Diamond;

    public override List<(RewardType Type, float Amount)> Purchase() => PurchaseFree("iap_completed");

    public override List<(RewardType Type, float Amount)> PurchaseFree(string source)
    {
        var granted = base.Purchase();
        OmbreluxLogger.Current.DiamondEarned(source, (int)amount);
        return granted;
    }
}
