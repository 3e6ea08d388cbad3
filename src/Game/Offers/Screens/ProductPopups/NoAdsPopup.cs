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

[Popup(PopupType.NoAds)]
public sealed class NoAdsPopup : IAPProductPopup
{
    public NoAdsPopup()
        : base(UIColor.Red, new(UIColor.Blue, "PLAY WITHOUT BREAKS", "no_ads_large", "spark"), "no_ads") =>
        Details.Add(new Kit.Paragraph("Removes banners and the ads between levels for good. Videos for rewards stay your choice.", 44).Inset(40, 20, 40, 20));
}
