using System.Numerics;
using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Pets;

/// <summary>A pet's shot. It damages the first thing it touches and vanishes when its pet stops attacking.</summary>
public sealed class PetProjectile : SceneObject, IPoolable
{
    public static readonly Template<PetProjectile> Template = new(static () => new PetProjectile());

    private const float Size = 1.2f;

    private static readonly Vector3 _homingOffset = new(0, 1.25f, 0), _damageNumberOffset = new(0, 2, 0);

    private readonly BulletVisuals _visuals = BulletCatalog.Current.Get(BulletType.PetOrb);
    private Pet? _pet;
    private IHittable? _target;
    private float _damage, _speed, _secondsLeft;
    private bool _isCrit;

    private PetProjectile()
    {
        Layer = Layers.Bullet;
        LocalScale = new(Size);
        Components = [new ModelView { Model = _visuals.Model }, new SphereCollider { Radius = 0.3f / Size, Swept = true }];
    }

    /// <param name="seconds">How long it flies straight ahead.</param>
    /// <param name="target">Chased until it is hit or gone; null to fly straight ahead.</param>
    public void Init(Pet pet, float damage, float speed, bool isCrit, float seconds, IHittable? target)
    {
        _pet = pet;
        _damage = damage;
        _speed = speed;
        _isCrit = isCrit;
        _target = target;
        _secondsLeft = seconds;
        RunSounds.Current.Shot.Play(_visuals.ShotSound);
    }

    void IPoolable.OnReturnedToPool()
    {
        _pet = null;
        _target = null;
    }

    protected override void Update()
    {
        _secondsLeft -= Time.Delta;
        LocalAngles = new(0, 0, _visuals.Spin * _secondsLeft);
        if (_pet is not { IsAttacking: true })
        {
            Return();
        }
        else if (_target != null)
        {
            Chase(_target);
        }
        else if (_secondsLeft > 0)
        {
            WorldPosition += Vector3.UnitZ * (_speed * Time.Delta);
        }
        else
        {
            Return();
        }
    }

    protected override void OnContact(Contact contact)
    {
        if (_pet is not { IsAttacking: true })
        {
            return;
        }

        if (contact.Is<IHittable>(out var hittable))
        {
            Hit(hittable);
        }
        else if (contact.Is<IUnhittable>(out _))
        {
            Burst();
        }
    }

    private void Chase(IHittable target)
    {
        if (!target.IsAlive() || !target.Transform.ActiveInScene || !target.IsHittable())
        {
            Return();
            return;
        }

        var way = target.Transform.WorldPosition + _homingOffset - WorldPosition;
        float step = _speed * Time.Delta;
        float distance = way.Length();
        if (distance <= step)
        {
            Hit(target);
        }
        else
        {
            WorldPosition += way * (step / distance);
        }
    }

    private void Hit(IHittable target)
    {
        float damage = _damage;
        var source = _pet;
        RunFloatingTexts.ShowDamage(target, WorldPosition + _damageNumberOffset, damage, _isCrit, isHeroic: false);
        Burst();
        DamageMeter.Report(source, target, damage);
        target.Hit(new HitInfo(damage, source));
    }

    private void Burst()
    {
        _visuals.HitEffect.Take(WorldPosition);
        Return();
    }
}
