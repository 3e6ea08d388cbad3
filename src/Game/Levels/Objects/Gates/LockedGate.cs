using System.Numerics;

namespace Game.Levels;

/// <summary>A gate whose lock bars the way.</summary>
public sealed class LockedGate : StandardGate
{
    public override void Hit(HitInfo hitInfo)
    {
        if (!IsHittable() || Lock is not { IsLocked: true })
        {
            base.Hit(hitInfo);
            return;
        }

        Movement.MoveOnHit();
        Lock.Hit();
        HitFeedback.Play(punches: false);
        if (!Lock.IsLocked)
        {
            RunEffects.Current.Upgrade.Take(WorldPosition + new Vector3(0, 2, -1));
        }
    }

    public override void Interact(IPlayer player)
    {
        if (Lock is not { IsLocked: true })
        {
            base.Interact(player);
        }
        else if (!Lock.TryBump(player))
        {
            CloseGate();
        }
    }

    protected override GateLocker CreateLock()
    {
        var data = (LockedGateSpawnData)Data;
        return new GateLocker(data.MaxHealth, data.lockedGateType, showsHealth: false);
    }
}
