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

    /// <summary>Steps aside from a falling weight, to the nearer side of it; a careless player stays.</summary>
    private static float PickX(TowerGameplayController tower, bool isCareless)
    {
        float x = tower.Player.GetCrowdController().WorldPosition.X;
        if (isCareless || tower.Weights.Weight is not { IsTriggered: true } weight)
        {
            return x;
        }

        float side = weight.WorldPosition.X > 0 ? -1 : 1;
        return weight.WorldPosition.X + side * SafeDistance;
    }
}
