using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>A floor's boss: walks up to the crowd, and his first blow ends the fight. Can only be hurt while the fight lasts.</summary>
public sealed class TowerBoss : EraWarrior
{
    private const int WarriorLevel = 8;
    private const float WalkAnimationSpeed = 2.5f, AttacksPerSecond = 0.9f;

    private readonly SceneObject _light = new()
    {
        Name = "Light",
        LocalPosition = new Vector3(0, 0.04f, 0),
        Components = [new ModelView { Model = Assets.Get<Model>("ring"), Tint = Color.FromHex("#FF7A1E") }],
    };

    private TowerPlayer _player = null!;
    private bool _isInPlayMode;

    public TowerBoss()
    {
        Layer = Layers.Hittable;
        _collider.Active = false;
        _isInvincible = true;
        Children = [_light];

        // Wide enough for the shots of the outermost warriors.
        Add(new BoxCollider { Size = new(2 * _collider.Height, _collider.Height, 2 * _collider.Radius), Center = new(0, _collider.Height / 2, 0) });
        WarriorAnimationController.Animator.On("shoot", _ => Shoot());
    }

    /// <summary>Raised with the remaining health after every hit, even an ignored one.</summary>
    public event Action<float>? OnDamageTaken;

    public event Action? OnDied;

    public float MaxHealth { get; private set; }

    public float CurrentHealth => _health;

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
        WarriorAnimationController.SetMovementSpeed(WalkAnimationSpeed);
        WarriorAnimationController.StartRunningAnimation();
        var target = (_player.WorldPosition with { Y = 0 }) - Forward * Config.BossAttackRange;
        _movementTween = MoveTo(target, 1).AtSpeed(Config.BossMovementSpeed).Ease(Ease.Linear).OnComplete(Attack);
    }

    public void Stop()
    {
        _isInPlayMode = false;
        _isInvincible = true;
        _movementTween.Kill();
        WarriorAnimationController.StopAttackAnimation();
        if (!IsKilled)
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
        if (IsKilled)
        {
            return;
        }

        ReportKill(hitInfo);
        IsKilled = true;
        _light.Active = false;
        WarriorAnimationController.PlayAnimation("die", WarriorAnimationController.MovementLayer);
        RunEffects.Current.Explode(WorldPosition + new Vector3(0, 2, 0));
        OnDied?.Invoke();
    }

    private void Attack()
    {
        WarriorAnimationController.StartIdleAnimation();
        WarriorAnimationController.SetAttackFireRate(AttacksPerSecond);
        WarriorAnimationController.StartAttackAnimation(startFromRandomFrame: false);
    }

    /// <summary>The attack clip's event.</summary>
    private void Shoot()
    {
        if (_isInPlayMode && !IsKilled)
        {
            DungeonEffects.Current.PlayImpact(_player.WorldPosition, 4);
            RunSounds.Current.BossLanded.Play();
            _player.Kill();
        }
    }
}
