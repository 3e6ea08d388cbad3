using Game.Data;

namespace Game.Progression;

public class ReachBattleMission : Mission
{
    protected virtual int ReachedIndex => LevelData.Current.BattleIndex;

    public override string GetProgressString() => $"{ReachedIndex + 1} / {Target + 1}";

    protected override float CalculateProgression() => ReachedIndex / (float)Target;
}
