using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>What the crowd's shots do to a group of enemies until it meets them.</summary>
internal sealed class GroupUnderFire(RoadEnemyWarrior first)
{
    private const float HitRadius = 0.7f; // of an enemy and a shot, in metres
    private const float StepMetres = 2; // that the crowd runs while it steers a metre aside
    private const float HalfGate = 2.3f; // what stands further to the side catches no shots that are meant for him

    /// <param name="way">Between the crowd and the first enemy, in metres.</param>
    /// <param name="left">Where the outermost enemies stand.</param>
    /// <param name="right"><inheritdoc cref="GetDamage" path="/param[@name='left']"/></param>
    /// <param name="isInWay">False for a group that the crowd only meets if it steers towards the middle of it.</param>
    public float GetDamage(PlayerManager player, float way, float left, float right, bool isInWay)
    {
        var shooter = player.GetPlayerShooterController();
        float x = isInWay ? player.WorldPosition.X : (left + right) / 2;
        float aside = StepMetres * MathF.Abs(x - player.WorldPosition.X); // only then do its shots hit
        float metres = MathF.Max(0, MathF.Min(shooter.Reach, GetOpenWay(way) - (first.IsCharging ? 0 : aside))) * GetCrowdShare();
        return GetHitShare(player.GetCrowdController(), left - x, right - x) * metres * shooter.GetDamagePerMetre();
    }

    /// <summary>The part of the way between them that the crowd runs, and not the enemy.</summary>
    private float GetCrowdShare() => PlayerMovementSettings.Current.data.playerSpeed / (PlayerMovementSettings.Current.data.playerSpeed + first.ChargeSpeed);

    /// <summary>How far they will be apart when nothing that catches shots stands between them any more.</summary>
    private float GetOpenWay(float way)
    {
        float open = way;
        foreach (var other in first.Parent!.Parent!.Children)
        {
            float behind = first.WorldPosition.Z - other.WorldPosition.Z;
            if (behind > 0 && behind < way && MathF.Abs(first.WorldPosition.X - other.WorldPosition.X) < HalfGate && CatchesShots(other))
            {
                float runs = (way - behind) / GetCrowdShare(); // while the crowd gets there
                float charges = behind / MathF.Max(float.Epsilon, 1 - GetCrowdShare());
                open = MathF.Min(open, way - MathF.Min(runs, charges));
            }
        }

        return open;
    }

    /// <summary>Only the files that run at the group hit it.</summary>
    private static float GetHitShare(CrowdController crowd, float left, float right)
    {
        float half = HitRadius;
        for (int i = 0; i < crowd.Warriors.Count; i++) // enumerating the interface would allocate
        {
            half = MathF.Max(half, MathF.Abs(crowd.Warriors[i].LocalPosition.X));
        }

        return MathF.Max(0, MathF.Min(right + HitRadius, half) - MathF.Max(left - HitRadius, -half)) / (2 * half);
    }

    private static bool CatchesShots(SceneObject other) => other is IHittable hittable && hittable.IsHittable();
}
