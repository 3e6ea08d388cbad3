namespace Game.Offers;

/// <summary>The store's classification. The items, not this value, decide whether a product can be bought again.</summary>
public enum ProductType
{
    Consumable,
    NonConsumable,
    Subscription,
}
