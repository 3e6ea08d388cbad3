using Game.Data;

namespace Game.Offers;

/// <summary>Keeps all blessings active without videos.</summary>
public sealed class AutoBlessItem : IAPProductItem
{
    public override bool CanGrant => Blessings.IsEnabled;

    private static BlessingsOffer Blessings => OfferManager.Instance.GetOffer<BlessingsOffer>();

    public override List<(RewardType Type, float Amount)> Purchase()
    {
        Blessings.ActivateAutoBlessing();
        return [];
    }
}
