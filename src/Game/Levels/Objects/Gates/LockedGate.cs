using System.Numerics;
using Game.Player;

namespace Game.Levels;

/// <summary>A gate behind a breakable wall. The first contact knocks the player back; the second closes the gate.</summary>
public sealed class LockedGate : StandardGate
{
    private BreakingWall? _wall;
    private WallHealth? _wallHealth;
    private int _health;
    private int _maxHealth = 1;
    private int _interactCount;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        var data = (LockedGateSpawnData)spawnData;
        _health = data.MaxHealth;
        _maxHealth = Math.Max(1, data.MaxHealth);
        _wall = Add(new BreakingWall(data.lockedGateType));
        _wallHealth = Add(new WallHealth(_health));
        PutSignBeforeWall();
    }

    public override void Hit(HitInfo hitInfo)
    {
        if (!IsHittable())
        {
            return;
        }

        if (_health <= 0)
        {
            base.Hit(hitInfo);
            return;
        }

        Movement.MoveOnHit();
        _health--;
        _wall!.SetHealthFraction(_health / (float)_maxHealth);
        _wallHealth!.Show(_health);
        HitFeedback.Play();
        if (_health <= 0)
        {
            RunEffects.Current.PositiveGate.Take(WorldPosition + new Vector3(0, 2, -1));
        }
    }

    protected override void PassThrough(IPlayer player)
    {
        _interactCount++;
        if (_health <= 0)
        {
            base.PassThrough(player);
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
