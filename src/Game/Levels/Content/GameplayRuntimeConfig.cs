using Game.Data;

namespace Game.Levels;

/// <summary>The timeline and the era that the saved progress has reached, with lookups relative to them.</summary>
public sealed class GameplayRuntimeConfig
{
    public static GameplayRuntimeConfig Instance { get; } = new();

    public Era CurrentEra => GetEraByOffset(0);

    public Timeline CurrentTimeline => Timelines.GetTimelineByIndex(LevelData.Current.timelineIndex);

    public Era LastCompletedEra => GetEraByOffset(-1);

    public Timeline LastCompletedTimeline => Timelines.GetTimelineByIndex(LevelData.Current.timelineIndex - 1);

    public bool IsGlobalFirstEra => LevelData.Current is { eraIndex: 0, timelineIndex: 0 };

    private static TimelineContainer Timelines => GameContent.Current.Timelines;

    public Era GetEraByOffset(int offset) => CurrentTimeline.GetEra(LevelData.Current.eraIndex + offset);

    public int GetCurrentEraGlobalIndex() => Timelines.GetEraGlobalIndex(LevelData.Current.eraIndex, LevelData.Current.timelineIndex);
}
