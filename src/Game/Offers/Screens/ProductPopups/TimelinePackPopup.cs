using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.TimelinePack)]
public sealed class TimelinePackPopup : IAPProductPopup
{
    public TimelinePackPopup()
        : base(UIColor.Green, new(UIColor.Green, "A HEAD START", "timeline_pack", "Token", "diamond"), "timeline_pack") => ShowItems();

    /// <summary>While the popup waited for its turn, the player may have bought the pack in the shop.</summary>
    public override void Init()
    {
        if (!Settings.Get<PopupRemoteConfig>().TimelinePack.IsBoughtInTimeline)
        {
            base.Init();
        }
    }
}
