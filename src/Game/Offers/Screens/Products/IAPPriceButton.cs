using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>A button with a real-money price. Setting <see cref="Product"/> is all it takes to sell a product.</summary>
public sealed class IAPPriceButton : Kit.Button
{
    private readonly Kit.Icon _loadingIcon, _lockImage;

    public IAPPriceButton(float size = 52)
        : base(UIColor.Green, size: size)
    {
        Size = new(420, 140);
        Clicked += () =>
        {
            if (BuysOnClick)
            {
                Buy(Product);
            }
        };
        Content.Add(_loadingIcon = new Kit.Icon("hourglass", size * 1.2f) { Active = false, Components = [new RadialEffect { TweenDuration = 2 }] });
        Add(_lockImage = new Kit.Icon("lock", size * 1.3f) { Active = false, Anchor = Anchor.TopRight.WithCenterPivot(), Position = new(-14, -10) });
    }

    /// <summary>The product whose price is shown and which a click buys. Leave it null to handle price and click yourself.</summary>
    public IAPProduct? Product
    {
        get;
        set
        {
            field = value;
            RefreshPrice();
        }
    }

    /// <summary>False if the click's listener decides whether to buy the product.</summary>
    public bool BuysOnClick { get; init; } = true;

    /// <summary>What every buy control does when it is clicked.</summary>
    public static void Buy(IAPProduct? product)
    {
        if (product != null)
        {
            PurchaseFlow.RequestPurchase(product.id);
        }
    }

    public void SetPriceText(float price, string isoCurrencyCode, bool isPriceValid)
    {
        Text = isPriceValid ? CurrencyUtils.GetLocalPrice(price, isoCurrencyCode) : "";
        _loadingIcon.Active = !isPriceValid;
    }

    public void SetText(string text)
    {
        Text = text;
        _loadingIcon.Active = false;
    }

    /// <summary>Changes the look only; the button stays clickable.</summary>
    public void SetLockButton(bool isLocked) => _lockImage.Active = LooksDisabled = isLocked;

    protected override void OnCreated()
    {
        base.OnCreated();
        PurchaseFlow.OnPricesKnown += RefreshPrice;
    }

    protected override void OnDestroyed()
    {
        PurchaseFlow.OnPricesKnown -= RefreshPrice;
        base.OnDestroyed();
    }

    private void RefreshPrice()
    {
        if (Product is { } product)
        {
            SetPriceText(product.LocalizedPrice, product.IsoCurrencyCode, PurchaseFlow.PricesKnown);
        }
    }
}
