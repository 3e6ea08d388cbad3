using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>
/// A floor's boss: walks up to the crowd, swerving so that one must follow him to hit him, and his first blow ends the fight. Can only be hurt
/// while the fight lasts.
/// </summary>
public sealed class TowerBoss : EraWarrior
{
    private const int WarriorLevel = 8;
    private const float TargetWidth = 1; // times his scale
    private const float SwerveDistance = 2.1f; // to either side
    private const int Swerves = 2; // from the right to the left and back
    private const float StepSeconds = 0.75f, WalkAnimationSpeed = 2.5f, AttacksPerSecond = 0.9f;

    private readonly ThrottledSound _stepSound = new("tower_step", volume: 0.8f, cooldown: 0.1f);
    private readonly SceneObject _light = new()
    {
        Name = "Light",
        LocalPosition = new Vector3(0, 0.04f, 0),
        Components = [new ModelView { Model = Assets.Get<Model>("ring"), Tint = Color.FromHex("#FF7A1E") }],
    };

    private TowerPlayer _player = null!;
    private Sequence _steps;
    private bool _isInPlayMode;

    public TowerBoss()
    {
        Layer = Layers.Hittable;
        _collider.Active = false;
        _isInvincible = true;
        Children = [_light];

        // Wider than his body, so that a crowd that stands before him hits with its outermost warriors too.
        Add(new BoxCollider { Size = new(TargetWidth, _collider.Height, 2 * _collider.Radius), Center = new(0, _collider.Height / 2, 0) });
        WarriorVisualsController.Animator.On("shoot", _ => Shoot());
    }

    /// <summary>Raised with the remaining health after every hit, even an ignored one.</summary>
    public event Action<float>? OnDamageTaken;

    public event Action? OnDied;

    public float MaxHealth { get; private set; }

    public float CurrentHealth => _health;

    /// <summary>The part of his way to the crowd that is left.</summary>
    public float WayLeft => (WorldPosition.Z - Config.BossAttackRange) / (Config.BossInitialOffsetZ - Config.BossAttackRange);

    protected override WarriorTypeData WarriorTypes => Era.LevelEndEnemyWarriorData;

    private static TowerConfig Config => TowerConfig.Current;

    public void Setup(float maxHealth, Era era, TowerPlayer player)
    {
        MaxHealth = maxHealth;
        _health = maxHealth;
        _player = player;
        Setup(WarriorLevel, era, GameMode.Tower);
        WarriorVisualsController.SetModel(era.Theme.Boss);
        WarriorVisualsController.ToggleWeapon(false);
        WorldPosition = new Vector3(0, 0, Config.BossInitialOffsetZ);
        LocalScale = new Vector3(Config.BossScale);
        LookAt(player.WorldPosition with { Y = 0 });
        WarriorAnimationController.StartIdleAnimation();
    }

    public void StartWalking()
    {
        _isInPlayMode = true;
        _isInvincible = false;
        WarriorAnimationController.StartRunningAnimation();
        _movementTween = Tween.To(this, static _ => 0, static (boss, time) => boss.WalkTo(time), 1f, Config.BossWalkSeconds).Ease(Ease.Linear).OnComplete(Attack);
        _steps = Sequence.Of(this).Interval(StepSeconds).Callback(PlayStep).Loop();
    }

    public void Stop()
    {
        _isInPlayMode = false;
        _isInvincible = true;
        _movementTween.Kill();
        _steps.Kill();
        WarriorAnimationController.StopAttackAnimation();
        if (!_isKilled)
        {
            WarriorAnimationController.StartVictoryAnimation(randomNormalizedTime: false);
        }
    }

    public override void Hit(HitInfo hitInfo)
    {
        base.Hit(hitInfo);
        OnDamageTaken?.Invoke(_health);
        if (IsHittable())
        {
            WarriorVisualsController.PlayHitScaleAnimation();
        }
    }

    public override void Die(HitInfo hitInfo, bool playFeedback)
    {
        if (_isKilled)
        {
            return;
        }

        base.Die(hitInfo, playFeedback);
        _isKilled = true;
        _light.Active = false;
        WarriorAnimationController.PlayAnimation("die", WarriorAnimationController.MovementLayer);
        RunEffects.Current.Explode(WorldPosition + new Vector3(0, 2, 0));
        OnDied?.Invoke();
        FeedbackManager.Instance.GenerateHaptic(HapticType.MediumImpact, isAvailableInAndroid: false);
    }

    /// <summary>He slows down as he approaches, so that he is near for most of the fight, and his legs with him.</summary>
    protected override void Update()
    {
        base.Update();
        if (_isInPlayMode)
        {
            WarriorAnimationController.SetMovementSpeed(WalkAnimationSpeed * 2 * MathF.Sqrt(MathF.Max(0, WayLeft)));
        }
    }

    /// <param name="time">Of his walk, from 0 to 1.</param>
    private void WalkTo(float time) => WorldPosition = new Vector3(
        SwerveDistance * MathF.Sin(time * Swerves * MathF.Tau),
        0,
        float.Lerp(Config.BossAttackRange, Config.BossInitialOffsetZ, (1 - time) * (1 - time)));

    private void Attack()
    {
        _steps.Kill();
        WarriorAnimationController.StartIdleAnimation();
        WarriorAnimationController.SetAttackFireRate(AttacksPerSecond);
        WarriorAnimationController.StartAttackAnimation(startFromRandomFrame: false);
    }

    /// <summary>The attack clip's event.</summary>
    private void Shoot()
    {
        if (_isInPlayMode && !_isKilled)
        {
            DungeonEffects.Current.PlayImpact(_player.WorldPosition, 4, shake: 0.6f);
            RunSounds.Current.BossLanded.Play();
            _player.Kill();
        }
    }

    /// <summary>The ground shakes harder the closer the boss comes.</summary>
    private void PlayStep()
    {
        _stepSound.Play();
        GroundWave.Show(WorldPosition, 3, Color.White);
        CameraManager.Shake(float.Lerp(0.16f, 0.03f, WorldPosition.Z / Config.BossInitialOffsetZ));
    }
}
