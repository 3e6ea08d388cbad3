using Engine;
using Game.Core;
using Game.Data;
using Game.Modes;

namespace Game.Tools;

internal sealed class TowerBot() : ChallengeBot(NavigationState.Tower, GameMode.Tower)
{
    /// <summary>Further from a weight than this is safe for most of the crowd.</summary>
    private const float SafeDistance = 3;

    protected override string Position => $"floor={TowerManager.FloorIndex + 1}";

    protected override IEnumerator<Wait> Play(ChallengeRun run, Steering steering)
    {
        var tower = Scenes.Find<TowerGameplayController>()!;
        return Steer(run, new AutoSteering(steering, tower.Player, () => PickX(tower, steering == Steering.Worst)));
    }

    /// <summary>Stays before the boss, but steps aside from a falling weight, to where the terrace has more room. A careless player doesn't.</summary>
    private static float PickX(TowerGameplayController tower, bool isCareless)
    {
        var weight = tower.Weights.Weight;
        if (isCareless || !weight.IsTriggered)
        {
            return tower.Boss.WorldPosition.X;
        }

        return weight.WorldPosition.X + (weight.WorldPosition.X > 0 ? -SafeDistance : SafeDistance);
    }
}
