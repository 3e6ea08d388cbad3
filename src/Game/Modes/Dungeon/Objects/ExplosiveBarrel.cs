using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>Explodes when shot to pieces and kills the enemies around it. Running into it only removes it.</summary>
public sealed class ExplosiveBarrel : Spawnable<ExplosiveBarrelSpawnData>, IInteractable, IHittable
{
    private readonly CapsuleCollider _collider = new() { Radius = 0.7f, Height = 3, Center = new(0, 1, 0) };
    private readonly List<Collider> _caught = new(64);
    private readonly HitFeedback _hitFeedback;
    private bool _isHittable;

    public ExplosiveBarrel()
    {
        var view = new ModelView { Model = Assets.Get<Model>("barrel_explosive"), ShadowRadius = 0.9f };
        Layer = Layers.Hittable;
        Components = [_collider, view];
        _hitFeedback = new HitFeedback(this);
    }

    public float Health => Data.Health;

    public override void Init() => _isHittable = true;

    public bool IsHittable() => _isHittable;

    public void SetMaxHealth(float value) => Data.Health = value;

    public void Hit(HitInfo hitInfo)
    {
        if (!_isHittable)
        {
            return;
        }

        SetMaxHealth(MathF.Max(0, Health - hitInfo.Damage));
        _hitFeedback.Play();
        if (Health == 0)
        {
            Die();
        }
    }

    public void Die()
    {
        Close();
        RunEffects.Current.Explode(WorldPosition + Vector3.UnitY);
        Contacts.Overlap(Capsule.Sphere(WorldPosition, Data.Radius), Layers.Hittable, _caught);
        foreach (var collider in _caught)
        {
            (collider.Owner as WarriorBase)?.Hit(HitInfo.Lethal(this));
        }
    }

    public void Interact(IPlayer player) => Close();

    private void Close()
    {
        _isHittable = _collider.Active = false;
        _hitFeedback.Kill();
        this.PlayInteractAnimation(0.3f);
    }
}
