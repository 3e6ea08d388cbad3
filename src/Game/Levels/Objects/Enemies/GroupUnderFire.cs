using Game.Player;

namespace Game.Levels;

/// <summary>What the crowd's shots do to a group of enemies until it meets them.</summary>
internal sealed class GroupUnderFire(RoadEnemyWarrior first)
{
    private const float HitRadius = 0.7f; // of an enemy and a shot, in metres

    /// <summary>The crowd's, in metres per second.</summary>
    private static float Speed => PlayerMovementSettings.Current.data.playerSpeed;

    /// <summary>How fast the crowd and the enemies approach each other, in metres per second.</summary>
    private float ClosingSpeed => Speed + first.ChargeSpeed;

    /// <param name="way">Between the crowd and the first enemy, in metres.</param>
    /// <param name="left">Where the leftmost enemy stands.</param>
    /// <param name="right">Where the rightmost one stands.</param>
    /// <param name="isInWay">False if the crowd meets the middle of the group, because it steers there or the enemies run at it.</param>
    public float GetDamage(PlayerManager player, float way, float left, float right, bool isInWay)
    {
        var shooter = player.GetPlayerShooterController();
        float x = isInWay ? player.WorldPosition.X : (left + right) / 2;
        float aside = first.IsCharging ? 0 : PlayerRunnerController.MetresPerMetreAside * MathF.Abs(x - player.WorldPosition.X); // only then do its shots hit
        float seconds = MathF.Max(0, MathF.Min(shooter.Reach, GetOpenWay(way) - aside)) / ClosingSpeed;
        return GetHitShare(player.GetCrowdController(), left - x, right - x) * seconds * Speed * shooter.GetDamagePerMetre();
    }

    /// <summary>How far they will be apart when nothing that catches shots stands between them any more.</summary>
    private float GetOpenWay(float way)
    {
        float open = way;
        foreach (var other in first.Parent!.Parent!.Children)
        {
            float gap = first.WorldPosition.Z - other.WorldPosition.Z;
            if (gap < way && other.Covers(first))
            {
                float seconds = MathF.Min((way - gap) / Speed, gap / first.ChargeSpeed); // until one of them has passed it
                open = MathF.Min(open, way - seconds * ClosingSpeed);
            }
        }

        return open;
    }

    /// <summary>Only the files that run at the group hit it.</summary>
    private static float GetHitShare(CrowdController crowd, float left, float right)
    {
        float half = MathF.Max(HitRadius, crowd.GetHalfWidth());
        return MathF.Max(0, MathF.Min(right + HitRadius, half) - MathF.Max(left - HitRadius, -half)) / (2 * half);
    }
}
