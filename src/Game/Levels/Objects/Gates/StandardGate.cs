using System.Numerics;

namespace Game.Levels;

/// <summary>The basic upgrade gate. It may have a lock, which takes the hits but lets the crowd pass.</summary>
public class StandardGate : BaseGate
{
    protected GateLocker? Lock { get; private set; }

    protected bool IsLocked => Lock is { IsLocked: true };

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
        if (IsHittable() && IsLocked)
        {
            HitLock();
        }
        else
        {
            base.Hit(hitInfo);
        }
    }

    protected virtual void HitLock() => Lock!.Hit();

    protected virtual GateLocker? CreateLock() => Data.IsLocked ? new GateLocker(Data.RollLockHealth(), Data.LockedGateType) : null;
}

/// <summary>A gate whose lock bars the way.</summary>
public sealed class LockedGate : StandardGate
{
    public override void Interact(IPlayer player)
    {
        if (!IsLocked)
        {
            base.Interact(player);
        }
        else if (!Lock!.TryBump(player))
        {
            CloseGate();
        }
    }

    protected override void HitLock()
    {
        Movement.MoveOnHit();
        base.HitLock();
        HitFeedback.Play(punches: false);
        if (!IsLocked)
        {
            RunEffects.Current.Upgrade.Take(WorldPosition + new Vector3(0, 2, -1));
        }
    }

    protected override GateLocker CreateLock()
    {
        var data = (LockedGateSpawnData)Data;
        return new GateLocker(data.MaxHealth, data.lockedGateType, showsHealth: false);
    }
}
