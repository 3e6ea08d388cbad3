/*
 * Plays battles with the lanes that a BattleLanePicker chooses, and reports its position counted
 * from 1.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Modes;

namespace Game.Tools;

internal sealed class BattleBot() : ChallengeBot(NavigationState.Battle, GameMode.Battle)
{
    protected override string Position => $"battle={Progress.BattleIndex + 1} level={Progress.BattleLevelIndex + 1}";

    private static LevelData Progress => LevelData.Current;

    /// <summary>
    /// The picker is careless only for the worst steering; AutoSteering receives PickX as a
    /// callback.
    /// </summary>
    protected override IEnumerator<Wait> Play(ChallengeRun run, Steering steering) =>
        Steer(run, new AutoSteering(steering, BattleLevelManager.Instance.BattlePlayer, new BattleLanePicker(BattleLevelManager.Instance, steering == Steering.Worst).PickX));
}
