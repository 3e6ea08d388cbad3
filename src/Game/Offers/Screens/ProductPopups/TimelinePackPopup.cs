using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.TimelinePack)]
public sealed class TimelinePackPopup : IAPProductPopup
{
    public TimelinePackPopup()
        : base(UIColor.Green, new(UIColor.Green, "A HEAD START", "timeline_pack", "Token", "diamond"), "timeline_pack") => ShowItems();

    /// <summary>The popup may have waited for the next era, where upgrades cost diamonds.</summary>
    public override void Init()
    {
        if (Settings.Get<PopupRemoteConfig>().TimelinePack.IsUseful())
        {
            base.Init();
        }
    }
}
