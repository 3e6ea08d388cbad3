using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>Foresees how long a crowd will shoot at something good if it runs at it from now on.</summary>
internal sealed class FireForecast(SceneObject target)
{
    private const float HalfLane = 2; // in metres
    private const float HitShare = 0.9f; // of the shots, so that the target rather gives more than its sign promises
    private const float MaxPause = 0.4f; // between the shots of a small crowd, in seconds

    private double _lastHit = double.NegativeInfinity;

    public void CountHit() => _lastHit = Time.Game;

    /// <summary>How far the crowd still runs while its shots hit the target, in metres.</summary>
    /// <param name="lead">How far before the target the first warriors take it, in metres.</param>
    /// <param name="depth">How far behind the first hit the target's middle is, in metres.</param>
    /// <param name="lockHits">How many hits count for nothing before.</param>
    /// <param name="retreat">How far the target will still back away, in metres.</param>
    public float GetWay(PlayerManager player, float lead, float depth, int lockHits, float retreat)
    {
        var shooter = player.GetPlayerShooterController();
        float entrance = player.GetCrowdController().GetFront() + lead;
        float reach = shooter.Reach + depth;
        float hits = lockHits;
        float way = MathF.Min(reach, FindNextHit(player, reach, entrance, ref hits)) + retreat - entrance;
        return HitShare * MathF.Max(0, way - hits / MathF.Max(float.Epsilon, shooter.ShotsPerMetre));
    }

    /// <summary>How far the crowd will be from the target when its next shots arrive, in metres.</summary>
    /// <param name="reach">From where it hits the target.</param>
    /// <param name="entrance">From where it takes whatever stands in its way.</param>
    /// <param name="hits">Grows by those that the blocks on the way take.</param>
    private float FindNextHit(PlayerManager player, float reach, float entrance, ref float hits)
    {
        var distance = target.WorldPosition - player.WorldPosition;
        float way = distance.Z;
        bool isAimedAt = MathF.Abs(distance.X) < HalfLane && (way > reach || Time.Game - _lastHit < MaxPause);
        foreach (var other in target.Parent!.Children)
        {
            float gap = target.WorldPosition.Z - other.WorldPosition.Z;
            if (gap + entrance >= way || !other.Covers(target))
            {
                continue;
            }

            if (other is HexOnWay block)
            {
                hits += block.HitsLeft;
            }
            else
            {
                (way, isAimedAt) = (gap + entrance, false);
            }
        }

        return isAimedAt ? way : way * PlayerShooterController.ShotLead;
    }
}
