/*
 * Pairs the shop popups with the rules that decide whether they open. Init replaces only the level
 * intervals; the first eras stay as built in. Before Init, each interval is the default one, which
 * matches level 0 alone.
 */
using Game.Data;

namespace Game.Offers;

/// <summary>The level rules of the shop popups.</summary>
public sealed class PopupRemoteConfig
{
    public NoAdsRuleConfig NoAds = new() { FirstTimelineEraPairToShow = new(1, 2, 1) };
    public NoAdsRuleConfig StarterPack = new() { FirstTimelineEraPairToShow = new(2, 1, 1) };
    public TimelinePackRuleConfig TimelinePack = new() { FirstTimelineEraPairToShow = new(1, 4, 1) };

    public void Init()
    {
        // With the fallbacks, due at global levels 51, 66, 81 and so on.
        NoAds.LevelIntervalData = Read("no_ads_popup", 51, 15);
        StarterPack.LevelIntervalData = Read("starter_pack_popup", 50, 10);
        // Counted within the era, unlike the two above: levels 2, 12, 22.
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
