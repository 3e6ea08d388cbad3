using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Player;

/// <summary>A warrior's combat stats for the current run.</summary>
public readonly record struct WarriorStats(
    float Damage,
    float Health,
    float Range,
    float FireRate,
    float DoubleShotChance,
    float TripleShotChance,
    float CriticalHitChance,
    float CriticalHitMultiplier,
    int PlayerShotCount);

/// <summary>A warrior of the player's crowd.</summary>
public sealed class Warrior : EraWarrior
{
    internal const float ConveyorOffsetX = -6.5f;
    private const float TurnDuration = 0.25f;

    private static readonly Vector3 _roadside = new(3.5f, 0, 3);

    private readonly Action _destroy; // kept, so that a warrior falls without allocating
    private CrowdController? _crowdController;
    private float _baseDamage;
    private int _weaponLevel;
    private float _size = BodyScale;
    private Tween _rotationTween;
    private Tween _scaleTween;
    private Sequence _conveyorSequence;

    public Warrior()
    {
        _destroy = Destroy;
        Layer = Layers.Crowd;
        _collider.Active = false; // can't be hit while inside a time machine
    }

    /// <summary>Activates the warrior as a member of a crowd.</summary>
    public void Init(int level, in WarriorStats stats, bool isIdle, CrowdController crowdController, bool useSideStep, float sideStepSensitivity)
    {
        StopConveyorSequence();
        if (LocalAngles != Vector3.Zero)
        {
            _rotationTween.Complete(); // warriors face the camera while inside a time machine
            _rotationTween = RotateTo(Vector3.Zero, TurnDuration);
        }

        SetLevel(level);
        _baseDamage = stats.Damage;
        _health = stats.Health;
        _crowdController = crowdController;
        WarriorShooterController.Init(isPlayer: true, stats, this);
        WarriorAnimationController.SetAttackFireRate(stats.FireRate);
        WarriorAnimationController.SetSideStep(useSideStep, sideStepSensitivity);
        if (isIdle)
        {
            WarriorAnimationController.StartIdleAnimation();
        }
        else
        {
            WarriorAnimationController.StartRunningAnimation();
            WarriorAnimationController.StartAttackAnimation(startFromRandomFrame: true);
        }

        _collider.Active = true;
    }

    public override void SetLevel(int level)
    {
        _weaponLevel = level;
        base.SetLevel(level);
        _size = BodyScale * WarriorArmour.GetSize(level);
        _collider.Radius = BodyRadius / _size;
    }

    public void MoveToLocalPositionInstantly(Vector3 position)
    {
        _movementTween.Complete();
        LocalPosition = position;
    }

    /// <summary>Scales up from zero to the current scale.</summary>
    public void PopUp(float seconds)
    {
        _scaleTween.Complete();
        _scaleTween = ScaleTo(LocalScale, seconds).From(0).Ease(Ease.OutBack);
    }

    /// <summary>Jumps from the roadside to where the warrior stands.</summary>
    public void JumpIn()
    {
        _movementTween.Complete();
        var place = WorldPosition;
        WorldPosition = place + _roadside;
        _movementTween = JumpTo(place, 2.5f, 0.45f);
        Highlight(GroundWave.Join);
    }

    /// <summary>Glows briefly, so that a new or promoted warrior stands out in the crowd.</summary>
    public void Highlight(Color color) => Tween.To(
        WarriorVisualsController.View, static view => view.Overlay, static (view, overlay) => view.Overlay = overlay, color.Fade(0), 0.6f).From(color.Fade(0.8f));

    /// <summary>Scales up to the size of a member of the crowd.</summary>
    public void ScaleUp(float delay, float seconds)
    {
        _scaleTween.Kill();
        _scaleTween = ScaleTo(_size, seconds).Delay(delay).Ease(Ease.OutBack);
    }

    /// <summary>Moves the warrior from a time machine along the roadside to a collect gate's platform.</summary>
    public void SetParentAndMoveToLocalPositionViaConveyor(SceneObject parent, Vector3 platformLocalPosition, Ease ease, Action onComplete)
    {
        SetParent(parent);
        _collider.Active = false;
        _movementTween.Complete();
        _rotationTween.Kill();

        var rng = Rng.Shared;
        float distanceToPlatform = -LocalPosition.Z;
        var conveyorStart = new Vector3(
            ConveyorOffsetX + rng.Range(-0.5f, 0.5f), 0, WorldPosition.Z + MathF.Min(distanceToPlatform, 5) + rng.Range(-1, 1));
        _conveyorSequence = Sequence.Of(this)
            .Append(JumpTo(conveyorStart, rng.Range(2.5f, 3.5f), rng.Range(0.5f, 0.6f)).Ease(ease))
            .Join(RotateTo(Vector3.Zero, rng.Range(0.5f, 0.6f)).Ease(Ease.Linear))
            .Callback(() => RunAlongConveyor(distanceToPlatform * 0.06f, parent.ToWorld(platformLocalPosition), ease, onComplete));
    }

    /// <summary>Each weapon level above the warrior's own level adds 1 damage.</summary>
    public void TryToUpgradeWeapon(WeaponDefinition weaponDefinition, int level)
    {
        if (_weaponLevel < level)
        {
            _weaponLevel = level;
            WarriorVisualsController.SetWeaponDefinition(weaponDefinition, shouldPlayParticle: true);
            WarriorShooterController.BaseDamage = _baseDamage + (_weaponLevel - Level);
        }
    }

    public void Rotate360()
    {
        _rotationTween.Complete();
        _rotationTween = RotateBy(new Vector3(0, 360, 0), 0.2f);
    }

    /// <summary>Turns to the camera and jumps in a loop.</summary>
    public void Celebrate()
    {
        KillTweens();
        var rng = Rng.Shared;
        _rotationTween = RotateTo(new Vector3(0, 180, 0), TurnDuration);
        _movementTween = JumpTo(WorldPosition, rng.Range(0.8f, 1.3f), rng.Range(0.36f, 0.44f)).Delay(rng.Range(0, 0.2f)).Loop();
    }

    public override void KillTweens()
    {
        base.KillTweens();
        _rotationTween.Kill();
        _scaleTween.Kill();
        _conveyorSequence.Kill();
    }

    public override void Die(HitInfo hitInfo, bool playFeedback)
    {
        if (_isKilled)
        {
            return;
        }

        if (_crowdController.IsAlive() && _crowdController.TrySaveLastWarrior())
        {
            return;
        }

        _isKilled = true;
        _collider.Active = false;
        WarriorAnimationController.StopAttackAnimation();
        WarriorAnimationController.StopMovementAnimation();
        if (_crowdController.IsAlive())
        {
            _crowdController.RemoveWarriorFromCrowd(this, hitInfo);
        }

        if (!playFeedback)
        {
            KillTweens();
            Destroy();
            return;
        }

        PlayDeathEffect();
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact, isAvailableInAndroid: false);
        PlayDeathAnimation();
    }

    protected override Color? GetMetal(int level) => WarriorArmour.GetMetal(level);

    /// <summary>Touching a hexagon is lethal.</summary>
    protected override void OnContact(Contact contact)
    {
        if (!_isKilled && contact.Is<Hexagon>(out var hexagon) && !hexagon.IsKilled)
        {
            Die(HitInfo.Lethal(hexagon), playFeedback: true);
        }
    }

    /// <summary>Throws the warrior backwards with a flip, then shrinks and destroys it.</summary>
    private void PlayDeathAnimation()
    {
        KillTweens();
        var rng = Rng.Shared;
        float seconds = rng.Range(0.45f, 0.6f);
        var knockback = new Vector3(rng.Range(-1.5f, 1.5f), 0.35f, rng.Range(-3.5f, -2));
        _movementTween = JumpTo(WorldPosition + knockback, rng.Range(1.5f, 2.5f), seconds);
        _rotationTween = RotateBy(new Vector3(-270, 0, 0), seconds);
        _scaleTween = ScaleTo(0, ShrinkDuration).Delay(seconds + 0.15f).OnComplete(_destroy);
    }

    private void RunAlongConveyor(float seconds, Vector3 platform, Ease ease, Action onComplete)
    {
        WarriorAnimationController.StartRunningAnimation();
        _conveyorSequence = Sequence.Of(this)
            .Append(MoveLocalTo(LocalPosition with { Z = 0 }, seconds).Ease(ease).Delay(0.05f))
            .Callback(() => WarriorAnimationController.StartIdleAnimation())
            .Append(JumpTo(platform, Rng.Shared.Range(2.5f, 3.5f), Rng.Shared.Range(0.3f, 0.4f)).Ease(ease))
            .OnComplete(onComplete);
    }

    /// <summary>A warrior can be collected on the way to a platform; the remaining steps must not run inside the crowd.</summary>
    private void StopConveyorSequence()
    {
        _conveyorSequence.Kill();
        _movementTween.Complete();
    }
}
