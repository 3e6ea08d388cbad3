using Game.Data;
using Game.Ui;

namespace Game.Extras;

/// <summary>A lock with a fixed timeline and era, for a tab without an entry in the unlock table. It opens on entering that era.</summary>
public sealed class FakeNavigationPanelLockController(TimeLineEraPair timelineEraPair, string icon) : BaseNavigationPanelLockController(icon)
{
    public override bool IsLocked => (timelineEraPair.Timeline, timelineEraPair.Era).CompareTo((LevelData.Current.timelineIndex + 1, LevelData.Current.eraIndex + 1)) > 0;

    public override string Hint =>
        timelineEraPair.Era == 1 ? $"Reach Timeline {timelineEraPair.Timeline} to unlock" : $"Reach Era {timelineEraPair.Era} to unlock";
}
