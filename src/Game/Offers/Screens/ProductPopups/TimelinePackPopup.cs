/*
 * Sells the "timeline_pack" product in a green popup with a green banner.
 */
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.TimelinePack)]
public sealed class TimelinePackPopup() : IAPProductPopup("timeline_pack", UIColor.Green, new(UIColor.Green, "timeline_pack", ["Token", "diamond"]));
