using Game.Data;
using Game.Levels;

namespace Game.Extras;

/// <summary>More of <see cref="GameplayRuntimeConfig"/>, <see cref="TimelineContainer"/> and <see cref="Timeline"/>.</summary>
public static class ProgressExtras
{
    extension(GameplayRuntimeConfig)
    {
        public static bool IsFirstTimeline => LevelData.Current.timelineIndex == 0;

        public static Era GetEraByIndex(int index) => GameplayRuntimeConfig.CurrentTimeline.GetEra(index);

        public static int GetEraGlobalIndex(EraType eraType) => GameContent.Current.Timelines.GetEraGlobalIndex(eraType);
    }

    public static int GetEraGlobalIndex(this TimelineContainer timelines, EraType eraType) => timelines.GetEraByType(eraType).Number;

    extension(Timeline timeline)
    {
        public bool IsLastEra(int index) => index + 1 == timeline.Eras.Count;
    }
}
