/*
 * Sells the "no_ads" product in a red popup with a blue banner.
 */
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.NoAds)]
public sealed class NoAdsPopup() : IAPProductPopup("no_ads", UIColor.Red, new(UIColor.Blue, "no_ads_large", ["spark"]));
