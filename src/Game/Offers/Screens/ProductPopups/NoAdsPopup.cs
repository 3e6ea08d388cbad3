using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.NoAds)]
public sealed class NoAdsPopup : IAPProductPopup
{
    public NoAdsPopup()
        : base(UIColor.Red, new(UIColor.Blue, "PLAY WITHOUT BREAKS", "no_ads_large", "spark"), "no_ads") =>
        Details.Add(new Kit.Paragraph("Removes banners and the ads between levels for good. Videos for rewards stay your choice.", 44).Inset(40, 20, 40, 20));
}
