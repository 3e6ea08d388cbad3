using Game.Data;
using Game.Integration;

namespace Game.Offers;

/// <summary>Decides whether a popup opens by itself when the menu is entered.</summary>
public abstract class PopupRuleConfig
{
    public abstract bool CanShow();
}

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

/// <summary>Every n-th level, counted from a start level.</summary>
public sealed class LevelInterval
{
    public int startLevel;

    /// <summary>The distance between two levels; 0 leaves only the start level.</summary>
    public int increaseValue;

    public bool Contains(int level) => level == startLevel || (level > startLevel && increaseValue != 0 && ((long)level - startLevel) % increaseValue == 0);
}

/// <summary>Counts levels across all eras.</summary>
public class GlobalLevelBasedPopupRuleConfig : LevelBasedPopupRuleConfig
{
    protected override int GetLevelIndex(LevelData levels) => levels.globalLevelIndex;
}

/// <summary>Counts levels within the current era, from 0.</summary>
public class EraLevelBasedPopupRuleConfig : LevelBasedPopupRuleConfig
{
    protected override int GetLevelIndex(LevelData levels) => levels.currentLevelIndex;
}

/// <summary>Offers a product that removes ads, but only to a player who sees them.</summary>
public sealed class NoAdsRuleConfig : GlobalLevelBasedPopupRuleConfig
{
    public static bool HasAds() => AdData.Current.isAdsEnabled && AdManager.Instance.CanShowForcedAds();

    public override bool CanShow() => HasAds() && base.CanShow();
}

/// <summary>Offers the timeline pack until it has been bought in the current timeline.</summary>
public sealed class TimelinePackRuleConfig : EraLevelBasedPopupRuleConfig
{
    public string ProductId = "timeline_pack";

    public override bool CanShow() => base.CanShow() && !ProductRepositoryData.Current.IsPurchasedInTimeline(ProductId);
}

/// <summary>The level rules of the shop popups.</summary>
public sealed class PopupRemoteConfig
{
    public NoAdsRuleConfig NoAds = new() { FirstTimelineEraPairToShow = new(1, 2, 1) };
    public NoAdsRuleConfig StarterPack = new() { FirstTimelineEraPairToShow = new(2, 1, 1) };
    public TimelinePackRuleConfig TimelinePack = new() { FirstTimelineEraPairToShow = new(1, 4, 1) };

    public void Init()
    {
        NoAds.LevelIntervalData = Read("no_ads_popup", 51, 15);
        StarterPack.LevelIntervalData = Read("starter_pack_popup", 50, 10);
        TimelinePack.LevelIntervalData = Read("timeline_pack_popup", 2, 10);
    }

    /// <summary>In the order in which their popups open.</summary>
    public (PopupType Type, PopupRuleConfig Rule)[] GetRules() =>
        [(PopupType.NoAds, NoAds), (PopupType.StarterPack, StarterPack), (PopupType.TimelinePack, TimelinePack)];

    private static LevelInterval Read(string popup, int startLevel, int interval) => new()
    {
        startLevel = RemoteConfig.GetInt(popup + "_start_level", startLevel),
        increaseValue = RemoteConfig.GetInt(popup + "_level_interval", interval),
    };
}
