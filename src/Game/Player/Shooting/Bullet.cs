using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Player;

/// <summary>A pooled projectile that flies straight until it hits a target or its lifetime ends.</summary>
public sealed class Bullet : SceneObject, IPoolable
{
    public static readonly Template<Bullet> Template = new(() => new Bullet());

    /// <summary>In metres per second.</summary>
    public const float Speed = 25;

    private const float Size = 0.6f;

    private readonly ModelView _bulletModel = new();
    private BulletVisuals _visuals = null!;
    private Vector3 _direction;
    private float _damage = 1;
    private float _aliveDuration;
    private float _counter;
    private bool _isMiss;
    private bool _isCriticalHit;
    private bool _isHeroicHeroSetActive;
    private bool _isFlying;
    private SceneObject? _spawner;

    private Bullet()
    {
        LocalScale = new Vector3(Size);
        Components = [_bulletModel, new SphereCollider { Radius = 0.2f / Size, Swept = true }];
    }

    /// <summary>Initializes a player bullet. Enemies call <see cref="SetAsEnemyBullet"/> afterwards.</summary>
    /// <param name="range">Lifetime in seconds.</param>
    public Bullet Spawn(Vector3 shootPoint, float range, BulletType bulletType, SceneObject? spawner, float damage)
    {
        WorldPosition = shootPoint;
        LocalRotation = Quaternion.Identity;
        Layer = Layers.Bullet;
        _aliveDuration = range;
        _damage = damage;
        _spawner = spawner;
        _counter = 0;
        _isCriticalHit = _isMiss = _isHeroicHeroSetActive = false;
        _visuals = BulletCatalog.Current.Get(bulletType);
        _direction = Vector3.UnitZ;
        _bulletModel.Model = _visuals.Model;
        return this;
    }

    public Bullet WithCriticalHit(float chance, float multiplier)
    {
        _isCriticalHit = Rng.Shared.NextFloat() < chance;
        if (_isCriticalHit)
        {
            _damage *= multiplier;
        }

        return this;
    }

    public Bullet SetAsEnemyBullet()
    {
        Layer = Layers.EnemyBullet;
        _visuals = BulletCatalog.Current.Enemy;
        _bulletModel.Model = _visuals.Model;
        return this;
    }

    public Bullet WithRotation(Vector3 eulerDegrees)
    {
        LocalAngles = eulerDegrees;
        _direction = Forward;
        return this;
    }

    /// <summary>The bullet deals no damage and shows "Miss" on impact.</summary>
    public Bullet SetAsMiss()
    {
        _isMiss = true;
        return this;
    }

    public Bullet EnableHeroicHeroSetDamageNumber()
    {
        _isHeroicHeroSetActive = true;
        return this;
    }

    /// <summary>Changes the damage of all bullets in flight.</summary>
    public static void OverrideDamage(float damage)
    {
        foreach (var bullet in Template.Pool.Taken)
        {
            ((Bullet)bullet)._damage = damage;
        }
    }

    void IPoolable.OnTakeFromPool() => _isFlying = true;

    void IPoolable.OnReturnedToPool()
    {
        _isFlying = false;
        _spawner = null;
    }

    protected override void Update()
    {
        _counter += Time.Delta;
        if (_counter >= _aliveDuration)
        {
            Return();
            return;
        }

        WorldPosition += _direction * (Speed * Time.Delta);
        if (_visuals.Spin != 0)
        {
            LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(_visuals.Spin * _counter));
        }
    }

    protected override void OnContact(Contact contact)
    {
        if (!_isFlying)
        {
            return; // already hit another collider in this step
        }

        if (contact.Is<IHittable>(out var hittable))
        {
            if (!_isMiss)
            {
                DamageMeter.Report(_spawner, hittable, _damage);
                hittable.Hit(new HitInfo(_damage, _spawner));
            }

            PlayHitFeedback(hittable, contact.Point);
            Return();
        }
        else if (contact.Is<IUnhittable>(out _))
        {
            _visuals.HitEffect.Take(contact.Point);
            Return();
        }
    }

    private void PlayHitFeedback(IHittable target, Vector3 point)
    {
        RunSounds.Current.Hit.Play();
        (_isCriticalHit ? RunEffects.Current.CriticalHit : _visuals.HitEffect).Take(point);
        if (Layer == Layers.Bullet)
        {
            RunFloatingTexts.ShowDamage(target, point + Vector3.UnitY, _damage, _isCriticalHit, _isHeroicHeroSetActive);
        }
        else if (_isMiss)
        {
            RunFloatingTexts.ShowMiss(point);
        }
    }
}
