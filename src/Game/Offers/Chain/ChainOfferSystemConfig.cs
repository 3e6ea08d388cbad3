using Engine;

namespace Game.Offers;

public sealed class ChainOfferSystemConfig : OfferSystemConfig
{
    public List<ChainOfferProductsList> ChainOfferProductsLists = [];

    public static ChainOfferSystemConfig Current => Tables.Get<ChainOfferSystemConfig>("offers/chain");
}
