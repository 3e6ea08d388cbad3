namespace Game.Offers;

/// <summary>The timeline products of one remote version.</summary>
public sealed class TimelineOfferProductContainer
{
    public int Version;

    /// <summary>Product ids by timeline index.</summary>
    public List<string> Products = [];
}
