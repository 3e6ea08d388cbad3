using Game.Data;

namespace Game.Progression;

public sealed class TimelineUnlockMission : Mission
{
    protected override float CalculateProgression() => LevelData.Current.timelineIndex < Target ? 0 : 1;
}
