/*
 * Makes a command that activates a blessing of the configured stat, or none when the offer has no
 * such blessing.
 */
using Engine;
using Game.Offers;
using Game.Player;

namespace Game.Integration;

public sealed class RwBlessingCommandConfig : RwAdCommandConfig
{
    public StatType BlessingStatType;

    public override IRwCommand? GetCommand(Element? sourceRect)
    {
        var offer = OfferManager.Instance.GetOffer<BlessingsOffer>();
        // Null makes RWAdCommandExecutor skip this entry.
        return offer.TryGetBlessing(BlessingStatType, out var blessing)
            ? new RwActionCommand(RwAdType.Blessing, () => offer.ActivateBlessing(blessing))
            : null;
    }
}
