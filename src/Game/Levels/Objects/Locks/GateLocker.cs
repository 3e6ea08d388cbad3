using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>Keeps a gate's value fixed until enough hits break the lock.</summary>
public sealed class GateLocker : SceneObject
{
    private readonly BreakingWall _wall;
    private readonly HitsLeftLabel _hitsLeft = new(new Vector3(0, 3.7f, -0.4f), size: 90);
    private readonly WorldProgressBar _progressBar = new(length: 3, width: 0.2f, Color.FromHex("#FFB02E"), tilt: 30) { LocalPosition = new(0, 3.05f, -0.45f) };
    private readonly int _maxHealth;
    private int _health;

    public GateLocker(int health, LockedGateType type)
    {
        _health = health;
        _maxHealth = Math.Max(1, health);
        Children = [_wall = new BreakingWall(type), _hitsLeft, _progressBar];
        _hitsLeft.Show(health);
    }

    public bool IsLocked => _health > 0;

    public void Hit()
    {
        _health--;
        _wall.SetHealthFraction(_health / (float)_maxHealth);
        _hitsLeft.Show(_health);
        _progressBar.Fill = _health / (float)_maxHealth;
        _hitsLeft.Active = _progressBar.Active = IsLocked;
    }
}
