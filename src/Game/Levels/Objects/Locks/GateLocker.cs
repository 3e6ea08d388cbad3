using Engine;

namespace Game.Levels;

/// <summary>Keeps a gate's value fixed until enough hits break the lock.</summary>
public sealed class GateLocker : SceneObject
{
    private readonly BreakingWall _wall;
    private readonly WallHealth _wallHealth;
    private readonly int _maxHealth;

    public GateLocker(int health, LockedGateType type)
    {
        Health = health;
        _maxHealth = Math.Max(1, health);
        Children = [_wall = new BreakingWall(type), _wallHealth = new WallHealth(health)];
    }

    /// <summary>In hits.</summary>
    public int Health { get; private set; }

    public bool IsLocked => Health > 0;

    public void ShowIfTooHard(bool isTooHard) => _wallHealth.ShowIfTooHard(isTooHard);

    public void Hit() => SetHealth(Health - 1);

    public void Break() => SetHealth(0);

    private void SetHealth(int health)
    {
        Health = health;
        _wall.SetHealthFraction(health / (float)_maxHealth);
        _wallHealth.Show(health);
    }
}
