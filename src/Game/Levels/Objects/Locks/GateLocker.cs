using Engine;

namespace Game.Levels;

/// <summary>Keeps a gate's value fixed until enough hits break the lock.</summary>
public sealed class GateLocker : SceneObject
{
    private readonly BreakingWall _wall;
    private readonly WallHealth _wallHealth;
    private readonly int _maxHealth;
    private int _health;

    public GateLocker(int health, LockedGateType type)
    {
        _health = health;
        _maxHealth = Math.Max(1, health);
        Children = [_wall = new BreakingWall(type), _wallHealth = new WallHealth(health)];
    }

    public bool IsLocked => _health > 0;

    public void Hit()
    {
        _health--;
        _wall.SetHealthFraction(_health / (float)_maxHealth);
        _wallHealth.Show(_health);
    }
}
