using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>The player of a side mode. It starts with one warrior plus stat bonuses, and starts and stops with its run.</summary>
public abstract class SideModePlayer : SceneObject, IPlayer
{
    public const int DefaultWarriorSpawnLevel = 1, DefaultWarriorCount = 1;

    private const float RoadEdgeDistance = 0.25f;

    private readonly SphereCollider _collider = new() { Radius = 1, Center = new(0, 0.5f, 0) };
    private readonly PlayerRunnerController _runner;
    private readonly PlayerShooterController _shooter = new();
    private readonly CrowdController _crowd = new();

    protected SideModePlayer(GameMode gameMode, PlayerMovementSettings movement, bool steers = true)
    {
        GameMode = gameMode;
        Layer = Layers.Player;
        Interpolate = true;
        _runner = new PlayerRunnerController { PlayerMovementSettings = movement, IsSideMovementEnabled = steers };
        Components = [_collider, _runner];
        Children = [_crowd];
    }

    /// <summary>The main game's steering, without forward speed.</summary>
    public static PlayerMovementSettings StandingMovement
    {
        get
        {
            var road = PlayerMovementSettings.Instance.data;
            return new()
            {
                data = new()
                {
                    bounds = road.bounds,
                    SidewaysSpeed = road.SidewaysSpeed,
                    HorizontalInputSpeed = road.HorizontalInputSpeed,
                    ClampSpeed = road.ClampSpeed,
                    playerSpeed = 0,
                },
            };
        }
    }

    public StatSourceFlag StatSourceFlag => StatSourceFlag.CrowdOnly;

    public GameMode GameMode { get; }

    public bool IsKilled { get; private set; }

    internal CrowdLosses Losses { get; } = new();

    /// <param name="warriorStats">The source of damage and health values; defaults to the era's.</param>
    public void Init(Era era, ChallengeRun run, WarriorTypeData? warriorStats = null)
    {
        _shooter.Setup(_crowd, StatSourceFlag);
        _runner.Setup(this);
        _crowd.Init(this, era, GameMode, shotCount: 1, warriorStats);
        _shooter.Init();
        RefreshIdleProperties();
        _shooter.StopShooting();
        _crowd.MemberFell += Losses.Add;
        run.Started += StartPlaying;
        run.Ended += OnRunEnded;
    }

    public void RefreshIdleProperties() => _crowd.TryToRefreshCrowdLevel();

    public virtual void StartPlaying()
    {
        _runner.Init();
        _shooter.StartShooting();
        _crowd.LockRefresh();
    }

    public virtual void StopPlaying()
    {
        _runner.ResetMovement();
        _shooter.StopShooting();
    }

    public int GetWarriorSpawnLevel() => DefaultWarriorSpawnLevel + GetBonus(StatType.WarriorUpgrade);

    public int GetBaseCrowdCount() => DefaultWarriorCount + GetBonus(StatType.AddWarrior);

    public PlayerShooterController GetPlayerShooterController() => _shooter;

    public PlayerRunnerController GetPlayerRunnerController() => _runner;

    public CrowdController GetCrowdController() => _crowd;

    public virtual void Upgrade(float value, UpgradeType upgradeType)
    {
        if (upgradeType is UpgradeType.FireRate or UpgradeType.Range)
        {
            _shooter.Upgrade(value, upgradeType);
        }
        else if (upgradeType == UpgradeType.Income)
        {
            CurrencyManager.Instance.IncreaseIncomeMultiplier(CurrencyType.Coin, value);
        }
    }

    public void Kill()
    {
        if (!IsKilled)
        {
            IsKilled = true;
            _crowd.KillAll(playFeedback: true);
            OnKilled();
        }
    }

    public virtual void SetColliderRadius(float radius)
    {
        _collider.Radius = radius;
        _runner.LimitMovementBoundsFromRoad(radius + RoadEdgeDistance, -(radius + RoadEdgeDistance));
    }

    public virtual float GetColliderRadius() => _collider.Radius;

    public virtual float Bump(float distance) => 0;

    public virtual float Bump() => 0;

    public virtual float GetSideStepSensitivity() => 1;

    public virtual void ChangeSection(SectionType sectionType) { }

    public bool IsLastWarriorInvincible() => false;

    public void InvincibleWarriorSavedFromDeath() { }

    public virtual ReformationDistance GetReformationDistance() => new(5, IsDurationBased: false);

    /// <summary>Called once, when the crowd is gone; fails the level.</summary>
    protected abstract void OnKilled();

    protected override void OnContact(Contact contact)
    {
        if (contact.Is<IInteractable>(out var interactable))
        {
            interactable.Interact(this);
        }
    }

    protected override void OnContactEnded(Contact contact)
    {
        if (contact.Is<IInteractable>(out var interactable))
        {
            interactable.Exit(this);
        }
    }

    /// <summary>The main game's idle upgrades don't count here, so the stat's saved base is left out.</summary>
    private int GetBonus(StatType stat) => (int)MathF.Round(StatsCalculator.Instance.GetStatMultiplier(stat, StatSourceFlag));

    private void OnRunEnded(bool isWon)
    {
        StopPlaying();
        if (isWon)
        {
            _crowd.CrowdAnimationController.PlayVictoryAnimation();
            RunEffects.Current.Confetti.Take(WorldPosition + new Vector3(0, 0, 2));
        }
    }
}
