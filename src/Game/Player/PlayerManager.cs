using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>The main game's player. Its crowd is as strong as the upgrades that the player has bought, and the gates of the run improve it.</summary>
public sealed class PlayerManager : PlayerBase
{
    private static readonly HostEvent<Action> _playerIdleUpgraded = new();
    private static readonly HostEvent<Action<SectionType>> _playerSectionChanged = new();
    private static readonly HostEvent<Action> _playerRecalculateStatsChange = new();

    public PlayerManager()
        : base(GameMode.MainGame, new PlayerRunnerController()) => Crowd.LastWarriorSaved += InvincibleWarriorSavedFromDeath;

    /// <summary>Raised after an idle upgrade is bought.</summary>
    public static event Action OnPlayerIdleUpgraded { add => _playerIdleUpgraded.Add(value); remove => _playerIdleUpgraded.Remove(value); }

    public static event Action<SectionType> PlayerSectionChanged { add => _playerSectionChanged.Add(value); remove => _playerSectionChanged.Remove(value); }

    /// <summary>Raised after any stat change, so that screens can refresh the player's power.</summary>
    public static event Action OnPlayerRecalculateStatsChange { add => _playerRecalculateStatsChange.Add(value); remove => _playerRecalculateStatsChange.Remove(value); }

    public SectionType SectionType { get; private set; } = SectionType.Shooter;

    public static void ReportIdleUpgrade() => _playerIdleUpgraded.Listeners?.Invoke();

    public void Init()
    {
        OnPlayerIdleUpgraded += RefreshIdleProperties;
        EventChannels.EraCompleted.OnValueChanged += PlayVictory;
        var era = GameplayRuntimeConfig.CurrentEra;
        Crowd.Init(new(GameMode, era) { ShotCount = PlayerData.Current.ShotCount, IsLastWarriorInvincible = era.EraDifficulty.IsLastWarriorInvincible });
        RefreshIdleProperties();
        PlayerData.OnSavedShotCountChanged += Crowd.SetShotCount;
        StatsCalculator.OnStatChange += StatsChanged;
    }

    public override void StartPlaying()
    {
        ChangeSection(SectionType.Shooter);
        base.StartPlaying();
    }

    /// <summary>Resumes after a revive.</summary>
    public void ContinuePlaying()
    {
        IsKilled = false;
        base.StartPlaying();
    }

    public float GetStat(StatType statType) => StatsCalculator.Instance.GetStat(statType, StatSourceFlag.CrowdOnly);

    public override void Kill()
    {
        if (IsKilled)
        {
            return; // the run must end only once
        }

        IsKilled = true;
        GameManager.Instance.PlayerKilled(SectionType);
        Crowd.OnPlayerKilled();
    }

    public void Bump(float distance) => Runner.Bump(distance);

    public override void Bump() => Runner.Bump();

    public override void ChangeSection(SectionType sectionType)
    {
        SectionType = sectionType;
        var game = GameManager.Instance;
        switch (sectionType)
        {
            case SectionType.LevelEnd:
                game.EndGame(sectionType, 1);
                break;
            case SectionType.LevelEndShooter:
                game.CameraManager!.SetCameraState(CameraState.LevelEndShooter);
                ApplyFinishLineStats();
                Crowd.FormationController.ToggleLevelEndMode(true);
                break;
            case SectionType.Shooter:
                game.CameraManager!.SetCameraState(CameraState.Default);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(sectionType), sectionType, null);
        }

        _playerSectionChanged.Listeners?.Invoke(sectionType);
    }

    public void RefreshIdleProperties()
    {
        Crowd.TryToRefreshCrowdLevel(GetWarriorSpawnLevel());
        Crowd.RefreshBaseCrowdCount(GetBaseCrowdCount());
        Crowd.RefreshStats();
    }

    public void StatsChanged(StatChangeParams change)
    {
        Crowd.RefreshStats();
        if (change.StatType == StatType.AddWarrior)
        {
            Crowd.RefreshBaseCrowdCount(GetBaseCrowdCount());
        }
        else if (change.StatType == StatType.WarriorUpgrade && !Crowd.IsRefreshLocked) // a run's collected warriors have levels of their own
        {
            Crowd.TryToRefreshCrowdLevel(GetWarriorSpawnLevel());
        }

        _playerRecalculateStatsChange.Listeners?.Invoke();
    }

    public void PlayYearUpgradeParticle()
    {
        if (RunEffects.Current.LevelUp.Take(WorldPosition) is { } effect)
        {
            effect.LocalScale = new Vector3(2 * GetColliderRadius());
        }
    }

    public void PlayFireRateParticle() => Crowd.PlayFireRateParticleAll();

    public void TeleportToFinishLine()
    {
        if (LevelManager.Instance.CurrentLevel is { } level)
        {
            WorldPosition = level.Road.LastSection.NodeStart.WorldPosition + new Vector3(0, 0, LevelEndSection.FinishLineZ - 2 - GetColliderRadius());
        }
    }

    protected override void OnDestroyed()
    {
        OnPlayerIdleUpgraded -= RefreshIdleProperties;
        EventChannels.EraCompleted.OnValueChanged -= PlayVictory;
        PlayerData.OnSavedShotCountChanged -= Crowd.SetShotCount;
        StatsCalculator.OnStatChange -= StatsChanged;
    }

    private int GetWarriorSpawnLevel() => (int)MathF.Round(GetStat(StatType.WarriorUpgrade));

    private int GetBaseCrowdCount() => (int)MathF.Round(GetStat(StatType.AddWarrior));

    /// <summary>On the road, the last warrior runs on. Against a wave it has lost.</summary>
    private void InvincibleWarriorSavedFromDeath()
    {
        if (SectionType == SectionType.LevelEndShooter)
        {
            Kill();
        }
    }

    private void PlayVictory() => Crowd.CrowdAnimationController.PlayVictoryAnimation();

    private void ApplyFinishLineStats()
    {
        var stats = StatsCalculator.Instance;
        Crowd.UpgradeCrowdWarriors((int)MathF.Round(GetStat(StatType.FinishLineWarriorUpgrade)));
        Crowd.CrowdStatsController.IncreaseMultipliers(
            stats.GetStatMultiplier(StatType.LevelEndCrowdDamageMultiplier, StatSourceFlag.All),
            stats.GetStatMultiplier(StatType.LevelEndCrowdFireRateMultiplier, StatSourceFlag.All),
            stats.GetStatMultiplier(StatType.LevelEndCrowdRangeMultiplier, StatSourceFlag.All));
        Crowd.RefreshStats();
    }
}
