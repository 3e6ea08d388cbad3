namespace Game.Levels;

/// <summary>The basic upgrade gate. It may have a lock, which takes the hits but lets the crowd pass.</summary>
public class StandardGate : BaseGate
{
    protected GateLocker? Lock { get; private set; }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        if (CreateLock() is { } locker)
        {
            Lock = Add(locker);
        }
    }

    public override void Hit(HitInfo hitInfo)
    {
        if (IsHittable() && Lock is { IsLocked: true })
        {
            Lock.Hit();
        }
        else
        {
            base.Hit(hitInfo);
        }
    }

    protected virtual GateLocker? CreateLock() => Data.IsLocked ? new GateLocker(Data.RollLockHealth(), Data.LockedGateType) : null;
}
