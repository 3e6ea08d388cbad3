using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>A gate behind a breakable wall. The first contact knocks the player back; the second closes the gate.</summary>
public sealed class LockedGate : StandardGate
{
    private readonly WorldProgressBar _progressBar = new(length: 3, width: 0.26f, Color.FromHex("#FFB02E"), tilt: 30) { LocalPosition = new(0, 3.35f, -0.4f) };
    private readonly HitsLeftLabel _hitsLeft = new(new Vector3(0, 4.1f, -0.4f), size: 90);
    private BreakingWall? _wall;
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
        Add(_progressBar);
        Add(_hitsLeft);
        _hitsLeft.Show(_health);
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
        _progressBar.FillTo(_health / (float)_maxHealth);
        _hitsLeft.Show(_health);
        HitFeedback.Play();
        if (_health <= 0)
        {
            _progressBar.Active = _hitsLeft.Active = false;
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
