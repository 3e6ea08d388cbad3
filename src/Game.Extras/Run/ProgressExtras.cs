using Game.Data;
using Game.Levels;

namespace Game.Extras;

/// <summary>More of <see cref="GameplayRuntimeConfig"/>, <see cref="TimelineContainer"/> and <see cref="Timeline"/>.</summary>
public static class ProgressExtras
{
    extension(GameplayRuntimeConfig config)
    {
        public bool IsFirstTimeline => LevelData.Current.timelineIndex == 0;

        public Era GetEraByIndex(int index) => config.CurrentTimeline.GetEra(index);

        public int GetEraGlobalIndex(EraType eraType) => GameContent.Current.Timelines.GetEraGlobalIndex(eraType);
    }

    public static int GetEraGlobalIndex(this TimelineContainer timelines, EraType eraType) => timelines.GetEraByType(eraType).Number;

    extension(Timeline timeline)
    {
        public bool IsLastEra(int index) => index + 1 == timeline.Eras.Count;
    }
}
