using Engine;
using Game.Integration.Screens;
using Game.Offers;
using Game.Offers.Screens;

namespace Game.Ui;

/// <summary>One page of the out-of-energy popup: products side by side over the video button.</summary>
public sealed class OutOfEnergyPopupView : Element
{
    private const float ProductsHeight = 372, Width = 820, Gap = 24;

    private readonly List<BaseIAPProductUIElement> _iapProducts = [];
    private readonly AddEnergyRwButton _rwButton = new();

    public OutOfEnergyPopupView(params string[] productIds)
    {
        float share = (Width + Gap) / productIds.Length;
        foreach (string id in productIds)
        {
            var tile = Add(new SingleIAPProductUIElement().At(_iapProducts.Count * share, 0, share - Gap, ProductsHeight));
            tile.SetIAPProduct(PurchaseFlow.GetProduct(id)!);
            _iapProducts.Add(tile);
        }

        Add(_rwButton.At(0, ProductsHeight + Gap, Width, 170));
    }

    /// <summary>Valid after <see cref="Init"/>, since the video button can be switched off.</summary>
    public float Height => ProductsHeight + (_rwButton.Active ? Gap + _rwButton.Size.Y : 0);

    public void Init()
    {
        _iapProducts.ForEach(static product => product.Init());
        _rwButton.Init();
    }
}
