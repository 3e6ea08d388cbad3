using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Sells the auto-blessing while it isn't running.</summary>
public sealed class AutoBlessingProductUIElement : BaseIAPProductUIElement
{
    private readonly Kit.Paragraph _descriptionText = new(size: 36);

    public AutoBlessingProductUIElement()
        : base(58) => Children =
    [
        new Kit.Panel("row_gold") { Anchor = Anchor.Fill },
        new Kit.Icon("auto_blessing", 220).CenterAt(150, 144),
        _descriptionText.At(280, 22, 590, 110),
        PriceButton.At(340, 144, 470, 124),
    ];

    protected override bool IsOnSale => !OfferManager.Instance.GetOffer<BlessingsOffer>().IsAutoBlessingActive();

    protected override void Show(IAPProduct product) => _descriptionText.Text = BlessingsOffer.Settings is { isAutoBlessingUnlimited: false } limited
        ? "Automatically activates Blessing\nfor " + $"{TimeUtils.MinutesToDays(limited.AutoBlessingDurationMinutes)} days".Color("#F06515")
        : "Permanently activate blessings";
}
