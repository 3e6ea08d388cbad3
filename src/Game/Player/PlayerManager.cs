using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>The main game's player: connects the crowd, shooting and movement, and handles contacts with road objects.</summary>
public sealed class PlayerManager : SceneObject, IPlayer
{
    private const float RoadEdgeDistance = 0.25f;
    private const float ConfettiX = 3;

    private static readonly HostEvent<Action> _playerIdleUpgraded = new();
    private static readonly HostEvent<Action<SectionType>> _playerSectionChanged = new();
    private static readonly HostEvent<Action> _playerRecalculateStatsChange = new();

    private readonly SphereCollider _sphereCollider = new() { Radius = 1, Center = new(0, 0.5f, 0) };
    private readonly PlayerRunnerController _playerRunnerController = new();
    private readonly PlayerShooterController _playerShooterController = new();
    private readonly CrowdController _crowdController = new();
    private SectionType _sectionType = SectionType.Shooter;
    private float? _initialIncome;

    public PlayerManager()
    {
        Layer = Layers.Player;
        Interpolate = true;
        Components = [_sphereCollider, _playerRunnerController];
        Children = [_crowdController, new RangeLine(_crowdController)];
    }

    /// <summary>Raised after an idle upgrade is bought.</summary>
    public static event Action OnPlayerIdleUpgraded { add => _playerIdleUpgraded.Add(value); remove => _playerIdleUpgraded.Remove(value); }

    public static event Action<SectionType> PlayerSectionChanged { add => _playerSectionChanged.Add(value); remove => _playerSectionChanged.Remove(value); }

    /// <summary>Raised after any stat change, so that screens can refresh the player's power.</summary>
    public static event Action OnPlayerRecalculateStatsChange { add => _playerRecalculateStatsChange.Add(value); remove => _playerRecalculateStatsChange.Remove(value); }

    public StatSourceFlag StatSourceFlag => StatSourceFlag.CrowdOnly;

    public GameMode GameMode => GameMode.MainGame;

    public bool IsKilled { get; private set; }

    public SectionType SectionType => _sectionType;

    public RunStatistics Statistics { get; } = new();

    /// <summary>What gates have added to the run's initial income: 0.1 for a tenth.</summary>
    public float IncomeGain { get; private set; }

    private static Era Era => GameplayRuntimeConfig.Instance.CurrentEra;

    public static void ReportIdleUpgrade() => _playerIdleUpgraded.Listeners?.Invoke();

    public void Setup(SpawnData playerSpawnData)
    {
        WorldPosition = playerSpawnData.position;
        LocalAngles = playerSpawnData.rotation;
    }

    public void Init()
    {
        OnPlayerIdleUpgraded += RefreshIdleProperties;
        EventChannels.EraCompleted.OnValueChanged += PlayVictory;
        _playerRunnerController.Setup(this);
        _playerShooterController.Setup(_crowdController, StatSourceFlag);
        _crowdController.Init(this, Era, GameMode, PlayerData.Current.ShotCount);
        _playerShooterController.Init();
        RefreshIdleProperties();
        PlayerData.OnSavedShotCountChanged += _crowdController.SetShotCount;
        StatsCalculator.OnStatChange += StatsChanged;
    }

    public void StartPlaying()
    {
        Statistics.Begin(_crowdController);
        ChangeSection(SectionType.Shooter);
        _playerRunnerController.Init();
        _playerShooterController.StartShooting();
        _crowdController.UpdateFormation(); // whoever still jumps at a purchase would stay behind
        _crowdController.LockRefresh();
    }

    public void StopPlaying()
    {
        _playerRunnerController.ResetMovement();
        _playerShooterController.StopShooting();
    }

    /// <summary>Resumes after a revive.</summary>
    public void ContinuePlaying()
    {
        IsKilled = false;
        _playerRunnerController.Init();
        _playerShooterController.StartShooting();
    }

    public float GetStat(StatType statType) => StatsCalculator.Instance.GetStat(statType, StatSourceFlag);

    public int GetWarriorSpawnLevel() => (int)MathF.Round(GetStat(StatType.WarriorUpgrade));

    public int GetBaseCrowdCount() => (int)MathF.Round(GetStat(StatType.AddWarrior));

    public PlayerShooterController GetPlayerShooterController() => _playerShooterController;

    public PlayerRunnerController GetPlayerRunnerController() => _playerRunnerController;

    public CrowdController GetCrowdController() => _crowdController;

    public void Upgrade(float value, UpgradeType upgradeType)
    {
        if (value > 0)
        {
            _crowdController.PlayFireRateParticleAll();
        }

        switch (upgradeType)
        {
            case UpgradeType.FireRate or UpgradeType.Range:
                _playerShooterController.Upgrade(value, upgradeType);
                break;
            case UpgradeType.Income:
                _initialIncome ??= MathF.Max(0.01f, CurrencyManager.Instance.GetIncomeMultiplier(Era.IdleCurrencyType));
                CurrencyManager.Instance.IncreaseIncomeMultiplier(Era.IdleCurrencyType, value);
                IncomeGain += value / _initialIncome.Value;
                break;
        }
    }

    public void Kill()
    {
        if (IsKilled)
        {
            return; // the run must end only once
        }

        IsKilled = true;
        GameManager.Instance.PlayerKilled(_sectionType);
        _crowdController.OnPlayerKilled();
    }

    public void SetColliderRadius(float radius)
    {
        _sphereCollider.Radius = radius;
        _playerRunnerController.LimitMovementBoundsFromRoad(radius + RoadEdgeDistance, -(radius + RoadEdgeDistance));
    }

    public float GetColliderRadius() => _sphereCollider.Radius;

    public float Bump(float distance) => _playerRunnerController.Bump(distance);

    public float Bump() => _playerRunnerController.Bump();

    public void ChangeSection(SectionType sectionType)
    {
        _sectionType = sectionType;
        var game = GameManager.Instance;
        switch (sectionType)
        {
            case SectionType.LevelEnd:
                game.EndGame(1);
                break;
            case SectionType.LevelEndShooter:
                game.CameraManager!.SetCameraState(CameraState.LevelEndShooter);
                Statistics.CrossFinishLine(_crowdController);
                ApplyFinishLineStats();
                _crowdController.FormationController.ToggleLevelEndMode(true);
                _crowdController.AdjustPlayerColliderRadius(isCrowdOnly: false);
                break;
            case SectionType.Shooter:
                game.CameraManager!.SetCameraState(CameraState.Default);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(sectionType), sectionType, null);
        }

        _playerSectionChanged.Listeners?.Invoke(sectionType);
    }

    public bool IsLastWarriorInvincible() => Era.EraDifficulty.IsLastWarriorInvincible;

    public void InvincibleWarriorSavedFromDeath()
    {
        if (_sectionType == SectionType.LevelEndShooter)
        {
            Kill();
        }
    }

    public void RefreshIdleProperties()
    {
        LevelManager.Instance.CurrentLevel?.TimeMachineManager.SetupThresholdWithSaveData();
        _crowdController.RefreshBaseCrowdCount();
        RefreshCrowdLevel();
        _playerShooterController.RefreshAttributes();
        _crowdController.CrowdStatsController.RefreshCompanionDamage();
    }

    public void StatsChanged(StatChangeParams change)
    {
        var source = change.StatSourceFlag;
        switch (change.StatType)
        {
            case StatType.FireRate:
                _playerShooterController.RefreshFireRate(source);
                break;
            case StatType.Range:
                _playerShooterController.RefreshRange(source);
                break;
            case StatType.Damage or StatType.CrowdDamageMultiplier:
                _playerShooterController.RefreshDamage(source);
                break;
            case StatType.CriticalHitChance or StatType.CrowdCriticalHitChance:
                _playerShooterController.RefreshCriticalHitChance(source);
                break;
            case StatType.DoubleShotChance or StatType.CrowdDoubleShotChance:
                _playerShooterController.RefreshDoubleShotChance(source);
                break;
            case StatType.TripleShotChance or StatType.CrowdTripleShotChance:
                _playerShooterController.RefreshTripleShotChance(source);
                break;
            case StatType.CriticalHitDamageMultiplier or StatType.CrowdCriticalHitDamageMultiplier:
                _playerShooterController.RefreshCriticalHitMultiplier(source);
                break;
            case StatType.AddWarrior:
                _crowdController.RefreshBaseCrowdCount();
                break;
            case StatType.WarriorUpgrade:
                RefreshCrowdLevel();
                break;
        }

        _playerRecalculateStatsChange.Listeners?.Invoke();
    }

    public void PlayYearUpgradeParticle()
    {
        if (RunEffects.Current.LevelUp.Take(WorldPosition) is { } effect)
        {
            effect.LocalScale = new Vector3(2 * _sphereCollider.Radius);
        }
    }

    public void PlayFireRateParticle() => _crowdController.PlayFireRateParticleAll();

    public void PlayVictory()
    {
        _crowdController.CrowdAnimationController.PlayVictoryAnimation();
        RunEffects.Current.Confetti.Take(WorldPosition + new Vector3(-ConfettiX, 0, 1));
        RunEffects.Current.Confetti.Take(WorldPosition + new Vector3(ConfettiX, 0, 1));
    }

    public void TeleportToFinishLine()
    {
        if (LevelManager.Instance.CurrentLevel is { } level)
        {
            WorldPosition = level.Road.LastSection.NodeStart.WorldPosition + new Vector3(0, 0, LevelEndSection.FinishLineZ - 2 - GetColliderRadius());
        }
    }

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

    protected override void OnDestroyed()
    {
        OnPlayerIdleUpgraded -= RefreshIdleProperties;
        EventChannels.EraCompleted.OnValueChanged -= PlayVictory;
        PlayerData.OnSavedShotCountChanged -= _crowdController.SetShotCount;
        StatsCalculator.OnStatChange -= StatsChanged;
    }

    private void RefreshCrowdLevel() => _crowdController.TryToRefreshCrowdLevel(PlayerData.Current.GetPromotedThirds());

    private void ApplyFinishLineStats()
    {
        var stats = StatsCalculator.Instance;
        _crowdController.UpgradeCrowdWarriors((int)MathF.Round(GetStat(StatType.FinishLineWarriorUpgrade)));
        _playerShooterController.IncreaseFireRateMultiplier(stats.GetStatMultiplier(StatType.LevelEndCrowdFireRateMultiplier, StatSourceFlag.All));
        _playerShooterController.IncreaseRangeMultiplier(stats.GetStatMultiplier(StatType.LevelEndCrowdRangeMultiplier, StatSourceFlag.All));
        _crowdController.CrowdStatsController.IncreaseDamageMultiplier(
            stats.GetStatMultiplier(StatType.LevelEndCrowdDamageMultiplier, StatSourceFlag.All));
    }
}
