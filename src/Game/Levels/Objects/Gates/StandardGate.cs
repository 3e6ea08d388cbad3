namespace Game.Levels;

/// <summary>The basic upgrade gate, with an optional <see cref="GateLocker"/>.</summary>
public class StandardGate : BaseGate
{
    /// <summary>What a crowd adds to the value if all of its shots hit.</summary>
    internal const float PointsPerSecond = 3;

    private GateLocker? _gateLocker;

    /// <summary>
    /// The damage that raises the value by one. It follows the crowd's strength when the gate comes under fire, so that good aim
    /// is worth the same in every era.
    /// </summary>
    private float _damagePerPoint;

    public bool IsLocked => _gateLocker is { IsLocked: true };

    public override void Init()
    {
        base.Init();
        if (Data.IsLocked)
        {
            _gateLocker = Add(new GateLocker(Data.RollLockHealth(), Data.LockedGateType));
        }
    }

    public override void Hit(HitInfo hitInfo)
    {
        if (!IsHittable())
        {
            return;
        }

        if (IsLocked)
        {
            _gateLocker!.Hit();
            return;
        }

        if (_damagePerPoint == 0)
        {
            _damagePerPoint = MathF.Max(1, GetCrowdDamagePerSecond() / PointsPerSecond);
        }

        base.Hit(hitInfo with { Damage = hitInfo.Damage / _damagePerPoint });
        HitFeedback.Play();
    }

    private static float GetCrowdDamagePerSecond() => LevelManager.Instance.CurrentLevel?.Player is { } player
        ? player.GetCrowdController().CrowdStatsController.GetTotalDamage() * player.GetPlayerShooterController().FireRate
        : 0;
}
