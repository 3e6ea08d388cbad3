using Engine;
using Game.Data;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>A dialog with the mine's offers: free pickaxes, three pickaxe products and two packs.</summary>
public abstract class MineOffersDialog : DialogBase
{
    private const float Width = 1030, Gap = 20, RowHeight = 372, PackHeight = 330;

    private readonly List<BaseIAPProductUIElement> _products = [];

    protected MineOffersDialog(string? title = null)
        : base(title, UIColor.Orange, Width, title == null ? 1142 : 1190)
    {
        var configuration = MineSystemConfiguration.Current;
        var offers = Window.Body.Add(new Element
        {
            Anchor = Anchor.Top,
            Position = new(0, -30),
            Size = new(ShopItem.FullWidth, 0),
            LocalScale = new((Width - 80) / ShopItem.FullWidth),
        });
        FreePickaxes = offers.Add(new RewardShopUIElement(MineAssets.IconOf(CurrencyType.Pickaxe), "PICKAXE", configuration.FreePickaxeRWAdSource));
        FreePickaxes.At(0, 0, FreePickaxes.Size.X, RowHeight);
        float pitch = (ShopItem.FullWidth - FreePickaxes.Size.X) / configuration.PickaxeOffers.Count;
        _products.AddRange(configuration.PickaxeOffers.Select((_, i) => offers.Add(new SingleIAPProductUIElement("frame_green").At((i + 1) * pitch, 0, FreePickaxes.Size.X, RowHeight))));
        _products.AddRange(configuration.MinePacks.Select(
            (_, i) => offers.Add(new BundleIAPProductUIElement().At(0, RowHeight + Gap + i * (PackHeight + Gap), ShopItem.FullWidth, PackHeight))));
        foreach (var (view, productId) in _products.Zip(configuration.PickaxeOffers.Concat(configuration.MinePacks)))
        {
            view.SetIAPProduct(PurchaseFlow.GetProduct(productId)!);
        }
    }

    public RewardShopUIElement FreePickaxes { get; }

    public override void Init()
    {
        base.Init();
        FreePickaxes.Init();
        _products.ForEach(static product => product.Init());
    }
}
