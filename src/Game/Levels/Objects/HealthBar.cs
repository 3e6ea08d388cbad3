using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A health bar above a character, hidden until the first hit.</summary>
public sealed class HealthBar : WorldProgressBar
{
    private const float HeightOffset = 0.25f;

    private float _maxHealth = 1;
    private float _health = 1;

    public HealthBar(float height)
        : base(length: 0.8f, width: 0.11f, Color.FromHex("#FF4D5E"), tilt: 35)
    {
        LocalPosition = new Vector3(0, height + HeightOffset, 0);
        LocalScale = Vector3.Zero; // not inactive, so that its mesh is built with the level instead of at the first hit
    }

    public void Start(float maxHealth) => (_maxHealth, _health) = (maxHealth, maxHealth);

    public void UpdateHealth(float health)
    {
        _health = health;
        Active = health > 0;
        LocalScale = Vector3.One;
        Fill = health / _maxHealth;
    }

    public void SetMaxHealth(float value)
    {
        _health += MathF.Max(value - _maxHealth, 0);
        _maxHealth = value;
        Fill = _health / _maxHealth;
    }

    /// <summary>Keeps the bar facing the camera when the character turns.</summary>
    protected override void LateUpdate() => WorldRotation = Quaternion.Identity;
}
