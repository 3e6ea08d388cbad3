namespace Game.Levels;

/// <summary>The basic upgrade gate, with an optional <see cref="GateLocker"/>.</summary>
public class StandardGate : BaseGate
{
    private GateLocker? _gateLocker;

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
        if (IsHittable() && IsLocked)
        {
            _gateLocker!.Hit();
        }
        else
        {
            base.Hit(hitInfo);
        }
    }
}
