using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.EnergyJar)]
public sealed class EnergyJarOfferPopup : OfferPopup<EnergyJarOffer>
{
    private readonly OfferBanner _banner = new(UIColor.Blue, "jar_0", ["energy"]);
    private readonly Kit.Text _infoText = new(size: 52) { WordWrap = true };
    private readonly Kit.ProgressBar _progressBar = new(UIColor.Orange, size: 42);

    public EnergyJarOfferPopup()
        : base("ENERGY JAR", UIColor.Orange, OfferLayout.Width, OfferLayout.Height)
    {
        Window.Body.Add(_banner);
        Window.Body.Add(new Kit.Panel("panel_dark") { Children = [_infoText, _progressBar.At(60, 176, 700, 70)] }.AtOfferDetails());
        Window.Body.Add(PriceButton.AtOfferPrice());
        PriceButton.Product = Offer.IAPProduct;
        PriceButton.Clicked += OnPurchaseClick;
    }

    public IAPPriceButton PriceButton { get; } = new(68) { BuysOnClick = false };

    protected override void UpdateComponents()
    {
        int collected = Offer.GetCollected();
        int capacity = Offer.Capacity;
        bool isFull = Offer.IsCollectedAll;
        float filling = collected / (float)capacity;
        _banner.Header.Icon.SetSprite(Assets.Get<Sprite>($"jar_{filling switch { <= 0 => 0, <= 0.33f => 1, < 1 => 2, _ => 3 }}"));
        _progressBar.Active = !isFull;
        _progressBar.Progress = filling;
        _progressBar.Text = $"{collected}/{capacity}";
        _infoText.At(40, 24, 740, isFull ? 232 : 140).AutoSize = new(24, isFull ? 100 : 52);
        _infoText.Text = isFull
            ? $"{"Filled the jar completely!".SizeByPercentage(60)}\n{capacity}{"EnergyIcon".SpriteName()}"
            : $"Spend {$"{capacity - collected} energies".Color("#DFCA31")} more to fill your energy jar!";
        PriceButton.SetLockButton(!isFull);
    }

    private void OnPurchaseClick()
    {
        if (Offer.IsCollectedAll)
        {
            IAPPriceButton.Buy(Offer.IAPProduct);
        }
    }
}
