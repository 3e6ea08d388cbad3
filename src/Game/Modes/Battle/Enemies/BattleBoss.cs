using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Modes;

/// <summary>Walks up to the crowd and wipes it out with one blow, unless it is shot down first.</summary>
public sealed class BattleBoss : Spawnable, IHittable, IInteractable, IDetectable
{
    private const float BodyScale = 4;
    private const int AttackLayer = 1;

    private readonly CapsuleCollider _collider = new() { Radius = 1.8f, Height = 7, Center = new(0, 1.5f, 0) };
    private readonly ModelView _view = new() { ShadowRadius = 0.75f };
    private readonly Animator _animator = new();
    private readonly HitFeedback _hitFeedback;
    private BossProperties _properties = new();
    private SceneObject? _target;
    private bool _isHittable;

    public BattleBoss()
    {
        Layer = Layers.Hittable;
        Components = [_collider];
        _hitFeedback = new HitFeedback(Add(new SceneObject { Name = "Body", LocalScale = new(BodyScale), Components = [_view, _animator] }), rumbles: false);
        _animator.On("shoot", _ => Shoot());
    }

    /// <summary>Raised after every hit, with the health that is left.</summary>
    public event Action<float>? OnBattleBossHit;

    public string BossName => _properties.Name;

    public float MaxHealth { get; private set; }

    public float Health { get; private set; }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        var data = (BattleBossSpawnData)spawnData;
        MaxHealth = data.Health;
        Health = data.Health;
        LocalAngles = new Vector3(0, 180, 0);
        _properties = BattleConfig.Current.BossData.GetBossProperty(data.BossType);
        _view.Model = _properties.Model;
        _properties.Arm(_view);
    }

    public override void Init()
    {
        ForwardRunner.Register(this, BattleConfig.Current.MovementSpeed);
        PlayFromRandomStart(_properties.IdleClip);
        Add(new RangeTrigger(this, BattleConfig.Current.PlayerDetectionRange));
        _isHittable = true;
    }

    public override void OnLevelStarted() => PlayFromRandomStart(_properties.RunningClip);

    /// <summary>The enemies that escort a boss can kill the crowd before the boss arrives.</summary>
    public override void OnLevelCompleted(bool status)
    {
        if (Health > 0)
        {
            Stop();
            PlayFromRandomStart(_properties.IdleClip);
        }
    }

    public bool IsHittable() => _isHittable;

    public void Hit(HitInfo hitInfo)
    {
        if (!_isHittable)
        {
            return;
        }

        Health = MathF.Max(0, Health - hitInfo.Damage);
        _hitFeedback.Play();
        if (Health == 0)
        {
            Die();
        }

        OnBattleBossHit?.Invoke(Health);
    }

    public void Detected(IPlayer player)
    {
        if (_isHittable)
        {
            _target = player.GetPlayerRunnerController().Object;
        }
    }

    /// <summary>Bullets pass the boss while it swings, but a skill that has already found it can still win.</summary>
    public void Interact(IPlayer player)
    {
        _collider.Active = false;
        _target = null;
        ForwardRunner.Deregister(this);
        this.TurnTowards(player.GetPlayerRunnerController().Object.WorldPosition, atOnce: true);
        PlayFromRandomStart(_properties.IdleClip);
        _animator.Play(_properties.AttackClip, AttackLayer);
    }

    /// <summary>The attack clip's hit event.</summary>
    public void Shoot()
    {
        if (_isHittable)
        {
            var player = BattleLevelManager.Instance.BattlePlayer;
            RunEffects.Current.Explode(player.WorldPosition + Vector3.UnitY);
            player.Kill();
        }
    }

    protected override void Update()
    {
        if (_target != null)
        {
            this.TurnTowards(_target.WorldPosition);
        }
    }

    private void PlayFromRandomStart(string clip) => _animator.Play(clip, from: Rng.Shared.Range(0, _view.Model![clip].Length));

    private void Stop()
    {
        _isHittable = false;
        _collider.Active = false;
        _target = null;
        ForwardRunner.Deregister(this);
        _animator.Stop(AttackLayer);
    }

    private void Die()
    {
        Stop();
        _animator.Play(_properties.DieClip);
        RunEffects.Current.Explode(WorldPosition + new Vector3(0, 3, 0));
        BattleLevelManager.Instance.CompleteLevel();
    }
}
