using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Modes;

/// <summary>A shootable gate that heals, so only sustained fire breaks it. Its bar shows the damage done.</summary>
public sealed class StaminaGate : SceneObject, IHittable
{
    private const float ReplenishPercentage = 0.2f;
    private const float ReplenishUpdateRate = 0.1f;

    private readonly BoxCollider _collider = new() { Size = new(2.2f, 3, 0.4f), Center = new(0, 1.5f, 0) };
    private readonly WorldProgressBar _bar = new(1.7f, 0.3f, Color.FromHex("#8CFF4A"), tilt: 0) { LocalPosition = new(0, 0.58f, -0.16f), Fill = 0 };
    private readonly HitFeedback _hitFeedback;
    private readonly Label _label;
    private readonly Action _broken;
    private float _nextReplenishIn = ReplenishUpdateRate;
    private bool _isHittable;

    public StaminaGate(string icon, Color color, Action broken)
    {
        var view = new ModelView { Model = Assets.Get<Model>("dungeon_gate_frame"), Tint = color };
        Layer = Layers.Hittable;
        Components = [_collider, view];
        _hitFeedback = new HitFeedback(this);
        _broken = broken;
        Children =
        [
            _bar,
            WorldLabel.Create(out var iconLabel, new Vector3(0, 1.9f, -0.16f), 60, width: 190),
            WorldLabel.Create(out _label, new Vector3(0, 1.25f, -0.16f), 96, width: 180),
        ];
        iconLabel.Text = icon.SpriteName();
    }

    public float Health { get; private set; }

    public float MaxHealth { get; private set; }

    public bool IsMaxMode { get; private set; }

    public bool IsHittable() => _isHittable;

    /// <param name="value">The number that the gate shows.</param>
    public void Init(float maxHealth, int value)
    {
        Health = maxHealth;
        MaxHealth = maxHealth;
        _isHittable = true;
        _label.WriteNumber(value);
    }

    public void SetMaxMode()
    {
        IsMaxMode = true;
        _bar.Fill = 1;
        _label.Text = "MAX";
    }

    public void DisableGate()
    {
        _isHittable = _collider.Active = false;
        _hitFeedback.Kill();
    }

    public void Hit(HitInfo hitInfo)
    {
        if (!_isHittable)
        {
            return;
        }

        _hitFeedback.Play();
        if (IsMaxMode)
        {
            return;
        }

        SetHealth(Health - hitInfo.Damage);
        if (Health == 0)
        {
            _bar.Fill = 0;
            _isHittable = false;
            AudioManager.Instance.PlayAudio(AudioTypes.TimeMachineUpgrade);
            _broken();
        }
    }

    protected override void Update()
    {
        if (!_isHittable || Health >= MaxHealth)
        {
            _nextReplenishIn = ReplenishUpdateRate;
        }
        else if ((_nextReplenishIn -= Time.Delta) <= 0)
        {
            _nextReplenishIn += ReplenishUpdateRate;
            SetHealth(Health + ReplenishPercentage * MaxHealth * ReplenishUpdateRate);
        }
    }

    private void SetHealth(float health)
    {
        Health = Math.Clamp(health, 0, MaxHealth);
        _bar.FillTo(MaxHealth > 0 ? 1 - Health / MaxHealth : 1);
    }
}
