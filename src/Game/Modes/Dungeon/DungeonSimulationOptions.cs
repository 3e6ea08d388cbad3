using Game.Data;
using Game.Debugging;
using Game.Screens;

namespace Game.Modes;

public sealed class DungeonSimulationOptions() : VaskOptions("Dungeon")
{
    [NumberRange(1, 3)]
    public int TargetDungeonLevel { get; set => field = Math.Max(1, value); } = 1;

    public int TargetDungeon { get; set => field = Math.Max(1, value); } = 1;

    public void AutoWinDungeon() => Complete(true);

    public void AutoFailDungeon() => Complete(false);

    public void SetDungeon()
    {
        var progress = LevelData.Current;
        progress.DungeonIndex = TargetDungeon - 1;
        progress.DungeonLevelIndex = TargetDungeonLevel - 1;
    }

    internal static void Complete(bool isWon)
    {
        if (IsInFlow(SceneFlowState.Dungeon) && ChallengeRun.Current != null)
        {
            DungeonLevelManager.Instance.CompleteGame(isWon);
        }
    }
}
