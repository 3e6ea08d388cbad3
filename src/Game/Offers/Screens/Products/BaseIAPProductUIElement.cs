namespace Game.Offers.Screens;

/// <summary>
/// Base class of the views that sell one product. The view hides while the product is sold out or one of its items can't be granted,
/// except for the removal of ads that nobody sees.
/// Outside the shop, call <see cref="SetIAPProduct"/> once and <see cref="Init"/> whenever the screen opens.
/// </summary>
public abstract class BaseIAPProductUIElement(float priceTextSize) : ShopItem
{
    public IAPPriceButton PriceButton { get; } = new(priceTextSize);

    public IAPProduct IapProduct => PriceButton.Product ?? throw new InvalidOperationException($"{GetType().Name} has no product.");

    protected virtual bool IsOnSale =>
        !ProductRepositoryData.Current.IsSoldOut(IapProduct) && IapProduct.Items.TrueForAll(static item => item.CanGrant || item is NoAdsItem) && IapProduct.CanGrant;

    public void SetIAPProduct(IAPProduct product)
    {
        PriceButton.Product = product;
        Show(product);
    }

    public override void Init() => UpdateSelfView();

    public virtual void UpdateSelfView()
    {
        Active = IsOnSale;
        ReportUpdatedView();
    }

    protected override void Setup(BaseShopItemConfig config) => SetIAPProduct(((IAPShopItemConfig)config).Product);

    /// <summary>Fills in the product's texts and pictures.</summary>
    protected abstract void Show(IAPProduct product);

    protected override void OnCreated()
    {
        base.OnCreated();
        PurchaseFlow.OnPurchaseCompleted += OnIAPCompleted;
    }

    protected override void OnDestroyed()
    {
        PurchaseFlow.OnPurchaseCompleted -= OnIAPCompleted;
        base.OnDestroyed();
    }

    /// <summary>Any purchase can retire this product, since several products remove the ads.</summary>
    private void OnIAPCompleted(string productId, bool isPurchased)
    {
        if (PriceButton.Product != null)
        {
            UpdateSelfView();
        }
    }
}
