using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>Base class of shootable road objects that support a chain lock and movement.</summary>
public abstract class LockableSpawnable : Spawnable<LockableSpawnData>, IHittable, IInteractable
{
    private ChainLocker? _chainLocker;
    private bool _isHittable;

    protected LockableSpawnable()
    {
        Layer = Layers.Hittable;
        HitFeedback = new HitFeedback(this);
    }

    public SceneObject Transform => this;

    /// <summary>How far in front of the centre the chains hang, so that the model doesn't hide them.</summary>
    protected virtual float LockDistance => 1.1f;

    protected ModelView View { get; } = new();

    protected HitFeedback HitFeedback { get; }

    protected SpawnableMovementController Movement { get; private set; } = null!;

    public bool IsLocked() => _chainLocker is { IsLocked: true };

    public override void Init()
    {
        Movement = GetOrAdd<SpawnableMovementController>();
        Movement.Init(Data.spawnableMovementData);
        if (Data.IsLocked)
        {
            _chainLocker = Add(new ChainLocker(this, Data.RollLockHealth()) { LocalPosition = new(0, 0, -LockDistance) });
        }

        _isHittable = true;
    }

    public void Hit(HitInfo hitInfo)
    {
        if (!IsHittable())
        {
            return;
        }

        if (IsLocked())
        {
            _chainLocker!.Hit();
            return;
        }

        Movement.MoveOnHit();
        TakeDamage(hitInfo);
    }

    public bool IsHittable() => _isHittable;

    public void Interact(IPlayer player)
    {
        if (IsLocked())
        {
            _chainLocker!.Interact(player);
        }
        else
        {
            OnPlayerContact(player);
        }
    }

    /// <summary>Called when the player touches the locked object a second time.</summary>
    public void ChainUnlockFailed() => Remove();

    protected abstract void TakeDamage(HitInfo hitInfo);

    /// <summary>Called on contact while unlocked. By default, any remaining reward is lost.</summary>
    protected virtual void OnPlayerContact(IPlayer player) => Remove();

    /// <summary>Disables collisions and plays the despawn animation.</summary>
    protected virtual void Remove()
    {
        _isHittable = false;
        Get<Collider>().Active = false;
        HitFeedback.Kill();
        this.PlayInteractAnimation(0.3f, 0, () => Active = false);
    }
}
