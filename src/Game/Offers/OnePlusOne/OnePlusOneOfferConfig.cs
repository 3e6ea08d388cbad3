/*
 * Holds the offer's products per remote version; OfferContainers must not be empty, because entry
 * 0 serves an unmatched version.
 */
using Engine;

namespace Game.Offers;

public sealed class OnePlusOneOfferConfig : OfferSystemConfig
{
    public List<OnePlusOneOfferOfferContainer> OfferContainers = [];
    public int PopupMod = 3;

    public static OnePlusOneOfferConfig Current => Tables.Get<OnePlusOneOfferConfig>("offers/one_plus_one");
}
