using Engine;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>One link of the chain: its items over its button, which is locked until the link's turn.</summary>
public sealed class ChainOfferProductUIElement : Kit.Panel
{
    private const float Width = 234;

    private readonly ProductItemsRow _items = new(124);
    private ChainOfferProduct _link = null!;

    public ChainOfferProductUIElement(ChainOffer offer)
        : base("row")
    {
        Size = new(Width, 548);
        Add(_items.At(0, 14, Width, 400)).Layout = new Column { Spacing = 6, Align = Anchor.Center };
        Add(PurchaseButton.At(14, 418, Width - 28, 110)).Clicked += () => Take(offer);
    }

    public IAPPriceButton PurchaseButton { get; } = new(48) { BuysOnClick = false };

    /// <summary>True while the cards move; taps are ignored then.</summary>
    public bool IsFrozen { get; set; }

    public void Init(ChainOfferProduct link, bool isCurrent)
    {
        _link = link;
        Sprite = Assets.Get<Sprite>(isCurrent ? "row_gold" : "row");
        PurchaseButton.Product = link.IapProduct;
        if (link.IapProduct == null)
        {
            PurchaseButton.SetText("FREE");
        }

        PurchaseButton.SetLockButton(!isCurrent);
        _items.Show(link.GetItems());
        _items.LocalScale = new(link.GetItems().Count > 2 ? 1 : 1.45f);
    }

    private void Take(ChainOffer offer)
    {
        if (IsFrozen)
        {
            return;
        }

        offer.PurchaseChainOfferProduct(_link);
    }
}
