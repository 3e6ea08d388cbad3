using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>A rolling barrel that must be shot to pieces. It kills every warrior it touches.</summary>
public sealed class Barrel : SceneObject, IHittable, IInteractable
{
    /// <summary>The height of the barrel's top, in metres.</summary>
    public const float Height = 2.2f;

    private const float Length = 3.2f;

    private readonly BoxCollider _collider = new() { Size = new(Length, 3, Height), Center = new(0, 1.5f, 0) };
    private readonly RotateConstantly _rotator = new(new Vector3(-260, 0, 0));
    private readonly BarrelGate _gate;
    private readonly HitFeedback _hitFeedback;
    private readonly Label _healthText;

    public Barrel(BarrelGate gate, float health)
    {
        _gate = gate;
        Health = health;
        Layer = Layers.Barrel;
        Components = [_collider];
        var view = new ModelView { Model = Assets.Get<Model>("barrel") };
        var size = view.Model.Bounds.Size;

        // The model stands upright on its origin; here it lies across the road.
        var body = new SceneObject
        {
            LocalPosition = new(Length / 2, 0, 0),
            LocalAngles = new(0, 0, 90),
            LocalScale = new Vector3(Height, Length, Height) / size,
            Components = [view],
        };
        Add(new SceneObject { Name = "Axle", LocalPosition = new(0, Height / 2, 0), Components = [_rotator], Children = [body] });
        Add(WorldLabel.Create(out _healthText, new Vector3(0, 1.5f, -1.3f), 130, tilt: 20, width: 300));
        _hitFeedback = new HitFeedback(this, rumbles: false);
        SetRolling(false);
        RefreshText();
    }

    public float Health { get; private set; }

    public bool IsHittable() => Health > 0;

    public void SetRolling(bool isRolling)
    {
        if (isRolling)
        {
            _rotator.ResetRotation();
        }
        else
        {
            _rotator.SetRotation(Vector3.Zero);
        }
    }

    public void Hit(HitInfo hitInfo)
    {
        if (!IsHittable())
        {
            return;
        }

        Health -= hitInfo.Damage;
        if (Health < 1)
        {
            Die();
            return;
        }

        _hitFeedback.Play();
        RefreshText();
    }

    public void Interact(IPlayer player) => _gate.Close();

    protected override void OnContact(Contact contact)
    {
        if (IsHittable() && contact.Is<WarriorBase>(out var warrior))
        {
            warrior.Hit(HitInfo.Lethal(this));
        }
    }

    private void RefreshText() => _healthText.WriteNumber(MathF.Floor(Health));

    private void Die()
    {
        Health = 0;
        _collider.Active = false;
        _hitFeedback.Kill();
        RunEffects.Current.Explosion.Take(WorldPosition + Vector3.UnitY);
        _gate.BarrelDestroyed();
        this.PlayInteractAnimation(0.3f);
        AudioManager.Instance.PlayAudio(AudioTypes.BarrelDie);
    }
}
