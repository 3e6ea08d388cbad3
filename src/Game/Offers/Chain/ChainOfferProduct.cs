using Game.App;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Hero;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Tutorials;
using Game.Ui;

namespace Game.Offers;

/// <summary>A link of the chain: free items, or a product.</summary>
public sealed class ChainOfferProduct
{
    /// <summary>Empty for a free link.</summary>
    public string ProductId = "";
    public List<IAPProductItem> FreeItems = [];

    public IAPProduct? IapProduct => ProductId == "" ? null : Offer.GetProduct(ProductId);

    public List<IAPProductItem> GetItems() => IapProduct?.Items ?? FreeItems;
}
