using System.Numerics;
using Game.Player;

namespace Game.Levels;

/// <summary>A gate behind a breakable wall. The first contact knocks the player back; the second closes the gate.</summary>
public sealed class LockedGate : StandardGate
{
    private GateLocker _wall = null!;
    private int _interactCount;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        var data = (LockedGateSpawnData)spawnData;
        _wall = Add(new GateLocker(data.MaxHealth, data.lockedGateType, showsHealth: false));
    }

    public override void Hit(HitInfo hitInfo)
    {
        if (!IsHittable() || !_wall.IsLocked)
        {
            base.Hit(hitInfo);
            return;
        }

        Movement.MoveOnHit();
        _wall.Hit();
        HitFeedback.Play(punches: false);
        if (!_wall.IsLocked)
        {
            RunEffects.Current.Upgrade.Take(WorldPosition + new Vector3(0, 2, -1));
        }
    }

    public override void Interact(IPlayer player)
    {
        _interactCount++;
        if (!_wall.IsLocked)
        {
            base.Interact(player);
        }
        else if (_interactCount == 1)
        {
            player.Bump();
        }
        else
        {
            CloseGate();
        }
    }
}
