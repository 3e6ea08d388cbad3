using Engine;

namespace Game.Levels;

/// <summary>The basic upgrade gate, with an optional <see cref="GateLocker"/>.</summary>
public class StandardGate : BaseGate
{
    /// <summary>What a crowd adds to the value if all of its shots hit.</summary>
    internal const float PointsPerSecond = 3;

    private const float SecondsInRange = 2.5f;

    private GateLocker? _gateLocker;
    private BaseGate? _twin;
    private bool _isNearPlayer, _isPassedOver;

    /// <summary>Set while a crowd touches the gate without taking it; it may still steer into it.</summary>
    private IPlayer? _brushedBy;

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
            PutSignBeforeWall();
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

    public override void Interact(IPlayer player)
    {
        if (_isPassedOver)
        {
            _brushedBy = player;
            return;
        }

        _brushedBy = null;
        PassThrough(player);
    }

    public override void Exit(IPlayer player) => _brushedBy = null;

    protected override float MaxTurnable => PointsPerSecond * SecondsInRange;

    /// <summary>The crowd runs into this gate, not only past it.</summary>
    protected virtual void PassThrough(IPlayer player) => base.Interact(player);

    /// <summary>A share of the stat, or gates would be worth less with every upgrade.</summary>
    protected override float GetGainPerPoint(float initialStat) => initialStat / Divider;

    protected override void Update()
    {
        if (!IsHittable() || LevelManager.Instance.CurrentLevel?.Player is not { } player
            || WorldPosition.Z - player.WorldPosition.Z > ChosenFrame.Distance)
        {
            return;
        }

        if (!_isNearPlayer)
        {
            (_isNearPlayer, _twin) = (true, CheckDoubleGate());
        }

        _isPassedOver = _twin.IsAlive() && _twin.IsHittable() ? _twin.IsChosenBy(player, other: this) : !IsAhead(player);
        MarkSign(isChosen: !_isPassedOver, isPassed: WorldPosition.Z < player.WorldPosition.Z);
        if (!_isPassedOver && _brushedBy != null)
        {
            Interact(_brushedBy);
        }
    }

    private static float GetCrowdDamagePerSecond() =>
        LevelManager.Instance.CurrentLevel?.Player?.GetPlayerShooterController().DamagePerSecond ?? 0;
}
