using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Player;

/// <summary>A warrior of the player's crowd.</summary>
public sealed class Warrior : EraWarrior
{
    internal const float ConveyorOffsetX = -6.5f;
    private const float TurnDuration = 0.25f;

    private int _weaponLevel;
    private Tween _rotationTween;
    private Tween _scaleTween;
    private Sequence _conveyorSequence;

    public Warrior()
    {
        Layer = Layers.Crowd;
        _collider.Active = false; // can't be hit while inside a time machine
    }

    /// <summary>Starts to fight in the crowd, or starts anew at another level.</summary>
    public void Init(float health)
    {
        _conveyorSequence.Kill(); // it can be collected on the way to a platform
        _movementTween.Complete();
        if (LocalAngles != Vector3.Zero)
        {
            _rotationTween.Complete(); // warriors face the camera while inside a time machine
            _rotationTween = RotateTo(Vector3.Zero, TurnDuration);
        }

        _health = health;
        _weaponLevel = Level;
        RefreshStats();
        WarriorAnimationController.SetSideStep(CrowdController.Rules.SideStepSensitivity);
        if (CrowdController.IsStandingIdle)
        {
            WarriorAnimationController.StartIdleAnimation();
        }
        else
        {
            WarriorAnimationController.StartRunningAnimation();
            StartAttackAnimation();
        }

        _collider.Active = true;
    }

    /// <summary>Each weapon level above the warrior's own level adds 1 damage.</summary>
    public void RefreshStats()
    {
        var stats = CrowdController.CrowdStatsController.GetStats(Level);
        WarriorShooterController.Init(isPlayer: true, stats with { Damage = stats.Damage + (_weaponLevel - Level) });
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

    /// <summary>Scales up to the size of a member of the crowd.</summary>
    public void ScaleUp(float delay, float seconds)
    {
        _scaleTween.Kill();
        _scaleTween = ScaleTo(1, seconds).Delay(delay).Ease(Ease.OutBack);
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

    public void TryToUpgradeWeapon(WeaponDefinition weaponDefinition, int level)
    {
        if (_weaponLevel < level)
        {
            _weaponLevel = level;
            RefreshStats();
            WarriorVisualsController.SetWeaponDefinition(weaponDefinition, shouldPlayParticle: true);
        }
    }

    public void Rotate360()
    {
        _rotationTween.Complete();
        _rotationTween = RotateBy(new Vector3(0, 360, 0), 0.2f);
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
}
