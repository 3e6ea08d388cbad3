using Engine;
using Game.Data;
using Game.Debugging;
using Game.Screens;

namespace Game.Modes;

public sealed class BattleSimulationOptions() : VaskOptions("Battle")
{
    [NumberRange(1, 5)]
    public int TargetBattleLevel { get => Math.Max(1, field); set; } = 1;

    public int TargetBattle { get => Math.Max(1, field); set; } = 1;

    public void SetBattle()
    {
        var progress = LevelData.Current;
        progress.BattleIndex = TargetBattle - 1;
        progress.BattleLevelIndex = TargetBattleLevel - 1;
    }

    public void AutoWinBattle()
    {
        if (IsInFlow(SceneFlowState.Battle))
        {
            Scenes.Find<BattleLevelManager>()?.CompleteLevel();
        }
    }

    public void AutoFailBattle()
    {
        if (IsInFlow(SceneFlowState.Battle))
        {
            Scenes.Find<BattleLevelManager>()?.FailLevel();
        }
    }
}
