using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Modes;

namespace Game.Tools;

internal sealed class BattleBot() : ChallengeBot(NavigationState.Battle, GameMode.Battle)
{
    protected override string Position => DataManager.Instance.GetSaveableData<LevelData>() is var progress
        ? $"battle={progress.BattleIndex + 1} level={progress.BattleLevelIndex + 1}"
        : "";

    protected override IEnumerator<Wait> Play(ChallengeRun run, Steering steering) =>
        Steer(run, new AutoSteering(steering, BattleLevelManager.Instance.CurrentLevel, BattleLevelManager.Instance.BattlePlayer));
}
