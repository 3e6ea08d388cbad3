using Engine;
using Game.Core;
using Game.Data;
using Game.Modes;

namespace Game.Tools;

internal sealed class BattleBot() : ChallengeBot(NavigationState.Battle, GameMode.Battle)
{
    protected override string Position => $"battle={LevelData.Current.BattleIndex + 1} level={LevelData.Current.BattleLevelIndex + 1}";

    protected override IEnumerator<Wait> Play(ChallengeRun run, Steering steering) =>
        Steer(run, new AutoSteering(steering, BattleLevelManager.Instance.BattlePlayer, new BattleLanePicker(BattleLevelManager.Instance, steering == Steering.Worst).PickX));
}
