using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>Base class of shootable road objects that support a chain lock and movement.</summary>
public abstract class LockableSpawnable : Spawnable<LockableSpawnData>, IHittable, IInteractable
{
    private ChainLocker? _lock;
    private bool _isHittable = true;

    protected LockableSpawnable()
    {
        Layer = Layers.Hittable;
        HitFeedback = new HitFeedback(this);
    }

    /// <summary>How far in front of the centre the chains hang, so that the model doesn't hide them.</summary>
    protected virtual float LockDistance => 1.1f;

    protected ModelView View { get; } = new();

    protected HitFeedback HitFeedback { get; }

    public bool IsLocked() => _lock is { IsLocked: true };

    public override void Init()
    {
        if (Data.IsLocked)
        {
            _lock = Add(new ChainLocker(Data.RollLockHealth()) { LocalPosition = new(0, 0, -LockDistance) });
        }
    }

    public void Hit(HitInfo hitInfo)
    {
        if (!IsHittable())
        {
            return;
        }

        if (IsLocked())
        {
            _lock!.Hit();
            return;
        }

        Movement.MoveOnHit();
        TakeDamage(hitInfo.Damage);
    }

    public bool IsHittable() => _isHittable;

    public void Interact(IPlayer player)
    {
        if (!IsLocked())
        {
            OnPlayerContact(player);
        }
        else if (!_lock!.TryBump(player))
        {
            Remove();
        }
    }

    protected abstract void TakeDamage(float damage);

    /// <summary>Called on contact while unlocked. By default, any remaining reward is lost.</summary>
    protected virtual void OnPlayerContact(IPlayer player) => Remove();

    protected virtual void Remove()
    {
        _isHittable = false;
        Get<Collider>().Active = false;
        HitFeedback.Kill();
        this.PlayInteractAnimation(0.3f, 0, () => Active = false);
    }
}
