namespace Game.Offers;

/// <summary>An item that is owned for good: its product can be bought only once, and a restore grants the item again.</summary>
public abstract class NonConsumableProductItem : IAPProductItem;
