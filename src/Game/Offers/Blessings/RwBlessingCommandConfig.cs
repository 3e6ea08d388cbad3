using Engine;
using Game.Data;
using Game.Integration;

namespace Game.Offers;

public sealed class RwBlessingCommandConfig : RwAdCommandConfig
{
    public StatType BlessingStatType;

    public override IRwCommand? GetCommand(Element? sourceRect)
    {
        var offer = OfferManager.Instance.GetOffer<BlessingsOffer>();
        return offer.TryGetBlessing(BlessingStatType, out var blessing)
            ? new RwActionCommand(RwAdType.Blessing, () => offer.ActivateBlessing(blessing))
            : null;
    }
}
