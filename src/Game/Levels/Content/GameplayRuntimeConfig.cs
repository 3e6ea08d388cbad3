using Game.Data;

namespace Game.Levels;

/// <summary>The current timeline and era, with lookups relative to them.</summary>
public sealed class GameplayRuntimeConfig(TimelineContainer timelines)
{
    private Era? _currentEra;
    private Timeline? _currentTimeline;

    public static GameplayRuntimeConfig Instance => GameContent.Current.RuntimeConfig;

    public TimelineContainer TimelineContainer { get; } = timelines;

    public Era CurrentEra => Require(_currentEra);

    public Timeline CurrentTimeline => Require(_currentTimeline);

    public Era LastCompletedEra => GetEraByOffset(-1);

    public Timeline LastCompletedTimeline => TimelineContainer.GetTimelineByIndex(LevelData.Current.timelineIndex - 1);

    public bool IsGlobalFirstEra => LevelData.Current is { eraIndex: 0, timelineIndex: 0 };

    /// <summary>Reselects the current content from the saved progress.</summary>
    public void Refresh()
    {
        _currentTimeline = TimelineContainer.GetTimelineByIndex(LevelData.Current.timelineIndex);
        _currentEra = _currentTimeline.GetEra(LevelData.Current.eraIndex);
    }

    public Era GetEraByOffset(int offset) => CurrentTimeline.GetEra(LevelData.Current.eraIndex + offset);

    public int GetCurrentEraGlobalIndex() => TimelineContainer.GetEraGlobalIndex(LevelData.Current.eraIndex, LevelData.Current.timelineIndex);

    private static T Require<T>(T? value) => value ?? throw new InvalidOperationException($"The current {typeof(T).Name} is not set. Call Refresh first.");
}
