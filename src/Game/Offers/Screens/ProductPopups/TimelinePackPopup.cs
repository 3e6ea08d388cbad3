using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.TimelinePack)]
public sealed class TimelinePackPopup : IAPProductPopup
{
    public TimelinePackPopup()
        : base(UIColor.Green, new(UIColor.Green, "A HEAD START", "timeline_pack", "coin", "diamond"), "timeline_pack") => ShowItems();

    /// <summary>The popup may have waited for the next era, where coins may buy nothing.</summary>
    public override void Init()
    {
        if (Settings.Get<PopupRemoteConfig>().TimelinePack.IsUseful())
        {
            base.Init();
        }
    }
}
