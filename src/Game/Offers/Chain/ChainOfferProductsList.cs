namespace Game.Offers;

/// <summary>The chain of one remote version.</summary>
public sealed class ChainOfferProductsList
{
    public int Version;

    /// <summary>In the order in which they are taken.</summary>
    public List<ChainOfferProduct> Products = [];
}
