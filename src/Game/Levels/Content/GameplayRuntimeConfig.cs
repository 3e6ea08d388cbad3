using Game.Data;

namespace Game.Levels;

/// <summary>The timeline and the era that the saved progress has reached, with lookups relative to them.</summary>
public sealed class GameplayRuntimeConfig(TimelineContainer timelines)
{
    public static GameplayRuntimeConfig Instance => GameContent.Current.RuntimeConfig;

    public TimelineContainer TimelineContainer { get; } = timelines;

    public Era CurrentEra => GetEraByOffset(0);

    public Timeline CurrentTimeline => TimelineContainer.GetTimelineByIndex(LevelData.Current.timelineIndex);

    public Era LastCompletedEra => GetEraByOffset(-1);

    public Timeline LastCompletedTimeline => TimelineContainer.GetTimelineByIndex(LevelData.Current.timelineIndex - 1);

    public bool IsGlobalFirstEra => LevelData.Current is { eraIndex: 0, timelineIndex: 0 };

    public Era GetEraByOffset(int offset) => CurrentTimeline.GetEra(LevelData.Current.eraIndex + offset);

    public int GetCurrentEraGlobalIndex() => TimelineContainer.GetEraGlobalIndex(LevelData.Current.eraIndex, LevelData.Current.timelineIndex);
}
