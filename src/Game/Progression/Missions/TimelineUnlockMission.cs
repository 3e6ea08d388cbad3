using Game.Data;

namespace Game.Progression;

public sealed class TimelineUnlockMission : Mission
{
    protected override float CalculateProgression() => LevelData.timelineIndex < Target ? 0 : 1;
}
