using Engine;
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
