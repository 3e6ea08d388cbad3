using Engine;

namespace Game.Player;

/// <summary>Drives a warrior's animator, with one layer for movement and one for attacks.</summary>
public sealed class WarriorAnimationController(WarriorBase warrior)
{
    public const int MovementLayer = 0;
    public const int AttackLayer = 1;

    private const string AttackSpeed = "AttackSpeed";
    private const string MovementSpeed = "MovementSpeed";
    private const float MovementSpeedMultiplier = 0.16f;

    private string _attackAnimationClip = "attack";
    private string? _movementClip;
    private float? _sideStepSensitivity;
    private bool _isSideStepping;
    private bool _stoodStill;
    private float _lastX;

    public Animator Animator { get; } = new();

    /// <summary>Attacks per second.</summary>
    public float FireRate { get; private set; } = 1;

    public bool IsAttacking { get; private set; }

    private Model? Model => warrior.WarriorVisualsController.View.Model;

    public void PlayAnimation(string animationName, int layer) => Animator.Play(animationName, layer);

    public void StartIdleAnimation()
    {
        _isSideStepping = false;
        PlayLoop("idle");
    }

    public void StartRunningAnimation()
    {
        if (_sideStepSensitivity != null)
        {
            StartSideStep();
        }
        else
        {
            PlayLoop("run");
        }
    }

    public void StartSideStep()
    {
        _isSideStepping = _stoodStill = true;
        _lastX = warrior.WorldPosition.X;
        UpdateSideStep();
    }

    /// <summary>Called every frame. The X position drives the sidestep clips; the warrior idles while it is unchanged.</summary>
    public void UpdateSideStep()
    {
        if (!_isSideStepping || _sideStepSensitivity is not { } sensitivity)
        {
            return;
        }

        float x = warrior.WorldPosition.X;
        if (!_stoodStill)
        {
            string clip = x > _lastX ? "step_right" : "step_left";
            PlayMovement(clip, 0, MathF.Abs(x * sensitivity) % GetClipLength(clip));
        }
        else if (_movementClip != "idle")
        {
            PlayLoop("idle");
        }

        _stoodStill = MathF.Abs(x - _lastX) < 0.01f;
        _lastX = x;
    }

    /// <param name="startFrameT">Normalized start time, used when the start isn't random.</param>
    public void StartAttackAnimation(bool startFromRandomFrame = true, float startFrameT = 0)
    {
        IsAttacking = true;
        float t = startFromRandomFrame ? Rng.Shared.NextFloat() : startFrameT;
        Animator.Play(_attackAnimationClip, AttackLayer, 0.1f, GetClipLength(_attackAnimationClip) * t);
    }

    public void StopAttackAnimation()
    {
        IsAttacking = false;
        Animator.Stop(AttackLayer);
    }

    public void StopMovementAnimation()
    {
        _isSideStepping = false;
        _movementClip = null;
        Animator.Stop(MovementLayer);
    }

    public float StartJumpAnimation()
    {
        string clip = Model?.Find("jump") != null ? "jump" : "cheer";
        PlayMovement(clip, 0.1f, 0);
        return GetClipLength(clip);
    }

    public void StartVictoryAnimation(bool randomNormalizedTime) =>
        PlayMovement("cheer", 0.1f, randomNormalizedTime ? Rng.Shared.Range(0, 0.2f) * GetClipLength("cheer") : 0);

    /// <summary>The attack clip fires one shot per loop, so its playback speed sets the fire rate.</summary>
    public void SetAttackFireRate(float fireRate)
    {
        FireRate = fireRate;
        Animator.SetSpeed(AttackSpeed, fireRate * GetClipLength(_attackAnimationClip));
    }

    /// <summary>Replaces the attack clip; a running attack restarts with the new one.</summary>
    public void SetAttackAnimation(string clip)
    {
        bool changed = _attackAnimationClip != clip;
        _attackAnimationClip = clip;
        SetAttackFireRate(FireRate);
        if (changed && IsAttacking)
        {
            StartAttackAnimation();
        }
    }

    public void SetMovementSpeed(float amount) => Animator.SetSpeed(MovementSpeed, amount * MovementSpeedMultiplier);

    /// <param name="sensitivity">Seconds of the clip for each metre; null to run instead.</param>
    public void SetSideStep(float? sensitivity) => _sideStepSensitivity = sensitivity;

    /// <summary>In seconds; 1 for a clip that the model lacks.</summary>
    public float GetClipLength(string state) => Model?.Find(state)?.Length ?? 1;

    /// <summary>Restarts the current animations on the new model.</summary>
    internal void OnModelChanged()
    {
        if (_movementClip != null)
        {
            PlayLoop(_movementClip, fade: 0);
        }

        SetAttackFireRate(FireRate);
        if (IsAttacking)
        {
            StartAttackAnimation();
        }
    }

    /// <summary>Starts at a random point, so that the crowd doesn't move in step.</summary>
    private void PlayLoop(string clip, float fade = 0.1f) => PlayMovement(clip, fade, from: Rng.Shared.Range(0, GetClipLength(clip)));

    private void PlayMovement(string clip, float fade, float from)
    {
        _movementClip = clip;
        Animator.Play(clip, MovementLayer, fade, from);
    }
}
