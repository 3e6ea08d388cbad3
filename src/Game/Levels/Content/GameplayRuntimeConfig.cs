using Game.Data;

namespace Game.Levels;

/// <summary>The timeline and the era that the saved progress has reached, with lookups relative to them.</summary>
public static class GameplayRuntimeConfig
{
    /// <summary>When an era is won, this is the next one at once, while the old road still stands. So road objects read it when they are built.</summary>
    public static Era CurrentEra => GetEraByOffset(0);

    public static Timeline CurrentTimeline => Timelines.GetTimelineByIndex(LevelData.Current.timelineIndex);

    public static Era LastCompletedEra => GetEraByOffset(-1);

    public static Timeline LastCompletedTimeline => Timelines.GetTimelineByIndex(LevelData.Current.timelineIndex - 1);

    public static bool IsGlobalFirstEra => LevelData.Current is { eraIndex: 0, timelineIndex: 0 };

    private static TimelineContainer Timelines => GameContent.Current.Timelines;

    public static Era GetEraByOffset(int offset) => CurrentTimeline.GetEra(LevelData.Current.eraIndex + offset);

    public static int GetCurrentEraGlobalIndex() => Timelines.GetEraGlobalIndex(LevelData.Current.eraIndex, LevelData.Current.timelineIndex);
}
