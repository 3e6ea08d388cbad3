using System.Numerics;
using Engine;

namespace Game;

/// <summary>A bar above a fighter, shown from his first wound on.</summary>
public sealed class HealthBar : SceneObject
{
    private const float HeightOffset = 0.25f;

    private readonly LineView _fill = new() { From = new(-0.6f, 0, 0), To = new(0.6f, 0, 0), Width = 0.2f };
    private float _maxHealth = 1;
    private float _health = 1;

    public HealthBar(float height)
    {
        LocalPosition = new Vector3(0, height + HeightOffset, 0);
        Components = [_fill];
        Active = false;
    }

    public void Fill(float maxHealth) => (_maxHealth, _health) = (maxHealth, maxHealth);

    public void UpdateHealth(float health)
    {
        _health = health;
        Active = health > 0;
        _fill.Fill = health / _maxHealth;
    }

    public void SetMaxHealth(float value)
    {
        _health += MathF.Max(value - _maxHealth, 0);
        _maxHealth = value;
        _fill.Fill = _health / _maxHealth;
    }
}
