namespace Game.Offers;

/// <summary>The paid and the free half of one remote version.</summary>
public sealed class OnePlusOneOfferOfferContainer
{
    public int Version = 1;
    public string ProductId = "";
    public List<IAPProductItem> FreeItems = [];
}
