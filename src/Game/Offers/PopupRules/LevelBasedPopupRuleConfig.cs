using Game.Data;

namespace Game.Offers;

/// <summary>Shows a popup at regular levels once the player has reached a given era.</summary>
public abstract class LevelBasedPopupRuleConfig : PopupRuleConfig
{
    public LevelInterval LevelIntervalData = new();

    /// <summary>1-based; its level is ignored.</summary>
    public TimeLineEraPair FirstTimelineEraPairToShow = new(1, 1, 1);

    public override bool CanShow()
    {
        var levels = LevelData.Current;
        var firstEra = new TimeLineEraPair(FirstTimelineEraPairToShow.Timeline, FirstTimelineEraPairToShow.Era, 1);
        return levels.GetDisplayedTimelineEraPair() >= firstEra && LevelIntervalData.Contains(GetLevelIndex(levels));
    }

    protected abstract int GetLevelIndex(LevelData levels);
}
