using Engine;
using Game.Integration.Screens;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>One page of the out-of-energy popup: the energy packs side by side, then the cap offer and the video button.</summary>
public sealed class OutOfEnergyPopupView : Element
{
    /// <summary>Fits an entry of the shop's full width into the page.</summary>
    public const float ShopItemScale = Width / ShopItem.FullWidth;

    private const float PacksHeight = 372, Width = 820, Gap = 24;

    private static readonly string[] _productIds = ["energy_pack_1", "energy_pack_2"];

    private readonly List<BaseIAPProductUIElement> _iapProducts = [];
    private readonly AddEnergyRwButton _rwButton = new();
    private readonly float _productsHeight = PacksHeight;

    public OutOfEnergyPopupView(bool showsEnergyCap)
    {
        float share = (Width + Gap) / _productIds.Length;
        foreach (string id in _productIds)
        {
            var tile = Add(new SingleIAPProductUIElement().At(_iapProducts.Count * share, 0, share - Gap, PacksHeight));
            tile.SetIAPProduct(PurchaseFlow.GetProduct(id)!);
            _iapProducts.Add(tile);
        }

        if (showsEnergyCap)
        {
            var cap = Add(new EnergyCapProductUIElement { Anchor = Anchor.TopLeft, Position = new(0, -PacksHeight - Gap), LocalScale = new(ShopItemScale) });
            cap.SetIAPProduct(PurchaseFlow.GetProduct(EnergyCapOffer.ProductId)!);
            _iapProducts.Add(cap);
            _productsHeight += Gap + cap.Size.Y * ShopItemScale;
        }

        Add(_rwButton.At(0, _productsHeight + Gap, Width, 170));
    }

    /// <summary>Valid after <see cref="Init"/>, since the video button can be switched off.</summary>
    public float Height => _productsHeight + (_rwButton.Active ? Gap + _rwButton.Size.Y : 0);

    public void Init()
    {
        _iapProducts.ForEach(static product => product.Init());
        _rwButton.Init();
    }
}
