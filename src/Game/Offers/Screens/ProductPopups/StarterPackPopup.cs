/*
 * Sells the "starter_pack" product in a purple popup whose banner icon has wings.
 */
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.StarterPack)]
public sealed class StarterPackPopup() : IAPProductPopup("starter_pack", UIColor.Purple, new(UIColor.Purple, "starter_pack", ["diamond", "rare_key"], hasWings: true));
