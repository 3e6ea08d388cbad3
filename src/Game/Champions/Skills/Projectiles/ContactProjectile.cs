using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Champions;

/// <summary>A projectile that hits what it touches, gates included, and is stopped by what blocks bullets.</summary>
public abstract class ContactProjectile : SkillProp
{
    private readonly SphereCollider _collider = new() { Swept = true };
    private readonly List<IHittable> _hit = new(8);
    private float _damage, _shownDamage;
    private int _hitsLeft;

    protected ContactProjectile()
    {
        Layer = Layers.Bullet;
        Add(_collider);
    }

    /// <param name="shownDamage">The number that a hit shows, if not the damage; 0 for none.</param>
    protected void Arm(float damage, int pierceCount, float? shownDamage = null)
    {
        _damage = damage;
        _shownDamage = shownDamage ?? damage;
        _hitsLeft = pierceCount;
        _collider.Radius = Look.Radius;
        _collider.Active = true;
        _hit.Clear();
    }

    protected void Disarm()
    {
        _hitsLeft = 0;
        _collider.Active = false;
    }

    /// <summary>Called after the last hit, or when blocked.</summary>
    protected virtual void OnSpent() => Cast.Release(this);

    protected override void OnContact(Contact contact)
    {
        if (_hitsLeft <= 0 || IsIdle)
        {
            return;
        }

        if (contact.Is<IHittable>(out var target) && !_hit.Contains(target))
        {
            _hit.Add(target);
            _hitsLeft--;
            Cast.Hit(target, _damage, contact.Point + Vector3.UnitY, _shownDamage);
        }
        else if (target == null && contact.Is<IUnhittable>(out _))
        {
            _hitsLeft = 0;
        }
        else
        {
            return;
        }

        Look.PlayHit(contact.Point);
        if (_hitsLeft == 0)
        {
            Disarm();
            OnSpent();
        }
    }
}
