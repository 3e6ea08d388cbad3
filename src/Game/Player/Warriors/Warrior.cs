using System.Numerics;
using Engine;

namespace Game;

/// <summary>What a crowd warrior fights with in this run.</summary>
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
    private const float ConveyorOffsetX = -6.5f;
    private const float TurnSeconds = 0.25f;

    private CrowdController? _crowdController;
    private float _baseDamage;
    private int _weaponLevel;
    private Tween _rotationTween;
    private Tween _scaleTween;
    private Sequence _route;

    public Warrior()
    {
        Layer = Layers.Crowd;
        _collider.Active = false; // inside a time machine nobody shoots at him
    }

    /// <summary>Begin to fight in a crowd.</summary>
    public void Init(int level, in WarriorStats stats, bool isIdle, CrowdController crowdController, bool useSideStep, float sideStepSensitivity)
    {
        EndRoute();
        if (LocalAngles != Vector3.Zero)
        {
            _rotationTween.Complete(); // in a time machine he looked at the player
            _rotationTween = TurnTo(Vector3.Zero, TurnSeconds);
        }

        SetLevel(level);
        (_baseDamage, _health, _crowdController) = (stats.Damage, stats.Health, crowdController);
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
    }

    public void MoveToLocalPositionInstantly(Vector3 position)
    {
        _movementTween.Complete();
        LocalPosition = position;
    }

    /// <summary>Grow from nothing to the size he has.</summary>
    public void PopUp(float seconds)
    {
        _scaleTween.Complete();
        _scaleTween = ScaleTo(LocalScale, seconds).From(0).Ease(Ease.OutBack);
    }

    public void ScaleUp(float delay, float seconds)
    {
        _scaleTween.Kill();
        _scaleTween = ScaleTo(BodyScale, seconds).Delay(delay).Ease(Ease.OutBack);
    }

    /// <summary>Leave a time machine, ride beside the road to a platform ahead and wait there.</summary>
    public void SetParentAndMoveToLocalPositionViaConveyor(SceneObject parent, Vector3 platformLocalPosition, Ease ease, Action onComplete)
    {
        SetParent(parent);
        _collider.Active = false;
        _movementTween.Complete();
        _rotationTween.Kill();

        var dice = Dice.Shared;
        float wayBack = -LocalPosition.Z;
        var line = new Vector3(
            ConveyorOffsetX + dice.Between(-0.5f, 0.5f), 0, WorldPosition.Z + MathF.Min(wayBack, 5) + dice.Between(-1, 1));
        _route = Sequence.Of(this)
            .Append(JumpTo(line, dice.Between(2.5f, 3.5f), dice.Between(0.5f, 0.6f)).Ease(ease))
            .Join(TurnTo(Vector3.Zero, dice.Between(0.5f, 0.6f)).Ease(Ease.Linear))
            .Callback(() => RunAlongConveyor(wayBack * 0.06f, parent.ToWorld(platformLocalPosition), ease, onComplete));
    }

    /// <summary>Each weapon level above his own makes him a little stronger.</summary>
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
        _rotationTween = SpinBy(new Vector3(0, 360, 0), 0.2f);
    }

    /// <summary>Turn to the player and hop, until the level is gone.</summary>
    public void Celebrate()
    {
        KillTweens();
        var dice = Dice.Shared;
        _rotationTween = TurnTo(new Vector3(0, 180, 0), TurnSeconds);
        _movementTween = JumpTo(WorldPosition, dice.Between(0.8f, 1.3f), dice.Between(0.36f, 0.44f)).Delay(dice.Between(0, 0.2f)).Loop();
    }

    public void InstaKill(HitInfo hitInfo, bool playFeedback) => Die(hitInfo, playFeedback);

    public void KillTweens()
    {
        _movementTween.Kill();
        _rotationTween.Kill();
        _scaleTween.Kill();
        _route.Kill();
    }

    public override void Die(HitInfo hitInfo, bool playFeedback)
    {
        if (_isKilled)
        {
            return;
        }

        if (_crowdController.IsAlive() && _crowdController.IsWarriorsInvincible)
        {
            _crowdController.InvincibleWarriorSavedFromDeath();
            return;
        }

        _isKilled = true;
        _collider.Active = false;
        WarriorAnimationController.StopAttackAnimation();
        WarriorAnimationController.StopMovementAnimation();
        if (_crowdController.IsAlive())
        {
            _crowdController.RemoveWarriorFromCrowd(this);
        }

        if (!playFeedback)
        {
            KillTweens();
            Destroy();
            return;
        }

        PlayBlood();
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact, isAvailableInAndroid: false);
        Fall();
    }

    /// <summary>Hexagons and lethal blades kill whoever touches them.</summary>
    protected override void OnContact(Contact contact)
    {
        if (!_isKilled && contact.Is<Hexagon>(out var hexagon))
        {
            Die(HitInfo.Deadly(hexagon), playFeedback: true);
        }
    }

    /// <summary>Thrown back by what struck him, he turns over, lies flat where he lands, and is gone.</summary>
    private void Fall()
    {
        KillTweens();
        var dice = Dice.Shared;
        float seconds = dice.Between(0.45f, 0.6f);
        var way = new Vector3(dice.Between(-1.5f, 1.5f), 0.35f, dice.Between(-3.5f, -2));
        _movementTween = JumpTo(WorldPosition + way, dice.Between(1.5f, 2.5f), seconds);
        _rotationTween = SpinBy(new Vector3(-270, 0, 0), seconds);
        _scaleTween = ScaleTo(0, ShrinkSeconds).Delay(seconds + 0.15f).OnComplete(Destroy);
    }

    private void RunAlongConveyor(float seconds, Vector3 platform, Ease ease, Action onComplete)
    {
        WarriorAnimationController.StartRunningAnimation();
        _route = Sequence.Of(this)
            .Append(MoveLocalTo(LocalPosition with { Z = 0 }, seconds).Ease(ease).Delay(0.05f))
            .Callback(() => WarriorAnimationController.StartIdleAnimation())
            .Append(JumpTo(platform, Dice.Shared.Between(2.5f, 3.5f), Dice.Shared.Between(0.3f, 0.4f)).Ease(ease))
            .OnComplete(onComplete);
    }

    /// <summary>He may be adopted while still on his way to a platform: no later stage may start inside the crowd.</summary>
    private void EndRoute()
    {
        _route.Kill();
        _movementTween.Complete();
    }
}
