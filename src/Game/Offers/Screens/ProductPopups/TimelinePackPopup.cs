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

[Popup(PopupType.TimelinePack)]
public sealed class TimelinePackPopup : IAPProductPopup
{
    public TimelinePackPopup()
        : base(UIColor.Green, new(UIColor.Green, "A HEAD START", "timeline_pack", "coin", "diamond"), "timeline_pack") => ShowItems();
}
