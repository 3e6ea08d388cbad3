using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Player;

/// <summary>Health, hits and death, shared by crowd warriors, heroes, champions and enemies.</summary>
public abstract class WarriorBase : SceneObject, IHittable
{
    /// <summary>In metres.</summary>
    public const float BodyRadius = 0.48f;

    protected readonly CapsuleCollider _collider = new() { Radius = BodyRadius, Height = 4, Center = new(0, 1.5f, 0) };
    protected float _health;
    protected bool _isInvincible;
    protected Tween _movementTween;

    protected WarriorBase()
    {
        WarriorVisualsController = new(this);
        WarriorAnimationController = new(this);
        WarriorAnimationController.Animator.On("shoot", _ => WarriorShooterController.ShootTriggered());
        Components = [_collider, WarriorVisualsController.View, WarriorAnimationController.Animator];
    }

    public WarriorAnimationController WarriorAnimationController { get; }

    public WarriorShooterController WarriorShooterController => field ??= CreateShooterController();

    public WarriorVisualsController WarriorVisualsController { get; }

    /// <summary>The crowd that it fights in. Enemies, and warriors who wait on the road, have none.</summary>
    public CrowdController CrowdController => (CrowdController)Parent!;

    public bool IsKilled { get; protected set; }

    public float Health => _health;

    protected virtual Effect DeathEffect => RunEffects.Current.WarriorDied;

    public virtual void Hit(HitInfo hitInfo)
    {
        if (!IsHittable())
        {
            return;
        }

        _health -= hitInfo.Damage;
        if (_health <= 0)
        {
            _health = 0;
            Die(hitInfo, playFeedback: true);
        }
    }

    /// <summary>A member of the crowd asks the crowd, because it may be the last one. Enemies override this.</summary>
    public virtual void Die(HitInfo hitInfo, bool playFeedback) => CrowdController.Kill(this, hitInfo, playFeedback);

    /// <summary>Leaves the crowd: stops fighting, and falls or is gone at once.</summary>
    public virtual void Fall(HitInfo hitInfo, bool playFeedback)
    {
        IsKilled = true;
        _collider.Active = false;
        WarriorAnimationController.StopAttackAnimation();
        WarriorAnimationController.StopMovementAnimation();
        KillTweens();
        if (playFeedback)
        {
            DeathEffect.Take(WorldPosition + new Vector3(0, 0.5f, 0));
            RunSounds.Current.WarriorDied.Play();
            WarriorVisualsController.DisableVisuals();
        }
        else
        {
            Destroy();
        }
    }

    public bool IsHittable() => !_isInvincible && !IsKilled;

    /// <summary>Moves to a formation slot.</summary>
    /// <param name="movementSpeed">Metres per second; 0 for the default speed.</param>
    public void MoveToLocalPosition(Vector3 position, Ease ease, float delay = 0, float movementSpeed = 0)
    {
        _movementTween.Complete();
        if (LocalPosition != position)
        {
            _movementTween = MoveLocalTo(position, 1)
                .AtSpeed(movementSpeed > 0 ? movementSpeed : CrowdController.LocalMovementSpeed).Ease(ease).Delay(delay);
        }
    }

    public void ToggleInvincibility(bool isInvincible) => _isInvincible = isInvincible;

    public virtual void KillTweens() => _movementTween.Kill();

    /// <summary>Starts at a random point of the clip, so that the crowd's shots don't fall together.</summary>
    public virtual void StartAttackAnimation() => WarriorAnimationController.StartAttackAnimation();

    protected override void Update() => WarriorAnimationController.UpdateSideStep();

    protected virtual WarriorShooterController CreateShooterController() => new(this);
}
