using Engine;

namespace Game.Levels;

/// <summary>A wall before a gate, which keeps the gate's value fixed until enough hits have broken it.</summary>
public sealed class GateLocker : Locker
{
    private readonly BreakingWall _wall;
    private readonly WorldProgressBar _progressBar = new(length: 3.8f, width: 0.5f, Color.FromHex("#FFB800"), tilt: 0) { LocalPosition = new(0, 0.4f, -0.8f) };
    private readonly Label? _healthText;
    private readonly int _maxHealth;

    public GateLocker(int health, LockedGateType type, bool showsHealth = true)
        : base(health)
    {
        _maxHealth = Math.Max(1, health);
        Children = [_wall = new BreakingWall(type), _progressBar];
        if (showsHealth)
        {
            _progressBar.Add(WorldLabel.Create(out _healthText, new(0, 0, -0.05f), 72));
            _healthText.Write($"-{health}");
        }
    }

    public override void Hit()
    {
        base.Hit();
        float fraction = Health / (float)_maxHealth;
        _wall.SetHealthFraction(fraction);
        _progressBar.FillTo(fraction);
        _progressBar.Active = IsLocked;
        _healthText?.Write($"-{Health}");
    }
}
