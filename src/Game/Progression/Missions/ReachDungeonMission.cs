using Game.Data;

namespace Game.Progression;

public sealed class ReachDungeonMission : ReachBattleMission
{
    protected override int ReachedIndex => LevelData.Current.DungeonIndex;
}
