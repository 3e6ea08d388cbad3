using Engine;

namespace Game.Data;

/// <summary>Saved currencies, idle upgrade levels and stats, counters and tutorial flags.</summary>
public sealed class PlayerData : SaveableData
{
    public const float DefaultRange = 0.8f;

    /// <summary>Purchases of Evolve for one level of the warriors.</summary>
    public const int EvolvesPerWarriorLevel = 3;

    /// <summary>Far above the shipped maximum levels, which remote values may raise.</summary>
    private const int MaxUpgradeLevel = 100_000, MaxStartingWarriors = 100;

    private static readonly HostEvent<Action<int>> _savedShotCountChanged = new();

    public float money;
    public float incomeMultiplier = 1;
    public float Diamond;
    public float CommonKey;
    public float RareKey;
    [ValidRange(0.01)] public float fireRate = 1;
    [ValidRange(0.01)] public float range = DefaultRange;
    [ValidRange(1, 3)] public int ShotCount = 1;
    [ValidRange(0, 1e10)] public long TimeMachineXp; // billions in the last timelines
    public float BattleTicket = 3;
    public float DungeonTicket = 3;
    public float TowerTicket = 3;

    /// <summary>Local date without a time zone, so that changing zones doesn't grant a second refill.</summary>
    public DateTime lastDataResetDate = Time.LocalNow.DateTime;

    [ValidRange(1, MaxUpgradeLevel)] public int fireRateLevel = 1;
    [ValidRange(1, MaxUpgradeLevel)] public int rangeLevel = 1;

    [ValidRange(1, MaxUpgradeLevel)] public int incomeLevel = 1;
    [ValidRange(1, MaxUpgradeLevel)] public int TimeMachineLevel = 1;
    [ValidRange(1, MaxStartingWarriors)] public int AddPeopleLevel = 1;
    [ValidRange(1, MaxUpgradeLevel)] public int EvolveLevel = 1;

    /// <summary>The deepest layer that a crowd has passed at the end wall.</summary>
    public int highScore;
    public int idleUpgradeToken;
    public int IdleUpgradeTokenLastUsedToLevelIndex = -1;
    public TutorialSaveData TutorialData = new();
    public int LevelSuccessMultiplyWithDiamondUsageCount;
    public Dictionary<CurrencyType, float> ChampionCurrencies = [];
    public Dictionary<CurrencyType, float> PetCurrencies = [];
    public float CardPack;
    public double Rating;
    public float TalentTicket1;
    public float TalentTicket2;
    public float ResearchSkipTicket;
    public float MinePickaxe;
    public float MineDrill = 1;
    public float MineDynamite = 1;

    public static event Action<int> OnSavedShotCountChanged { add => _savedShotCountChanged.Add(value); remove => _savedShotCountChanged.Remove(value); }

    public static PlayerData Current => DataManager.Instance.GetSaveableData<PlayerData>();

    public override string DataKey => "PlayerData";

    /// <summary>Gets a stat's saved base value. Returns false for stats that have none.</summary>
    public bool TryGetStat(StatType statType, out float value)
    {
        value = statType switch
        {
            StatType.FireRate => fireRate,
            StatType.Range => range,
            StatType.Income => incomeMultiplier,
            StatType.AddWarrior => AddPeopleLevel,
            StatType.WarriorUpgrade => GetWarriorUpgradeTrueLevel(),
            _ => 0,
        };
        return statType is StatType.FireRate or StatType.Range or StatType.Income or StatType.AddWarrior or StatType.WarriorUpgrade;
    }

    public int GetWarriorUpgradeTrueLevel() => 1 + (EvolveLevel - 1) / EvolvesPerWarriorLevel;

    /// <summary>Resets all idle upgrades except range.</summary>
    public void ResetOnEraComplete()
    {
        fireRateLevel = incomeLevel = TimeMachineLevel = AddPeopleLevel = EvolveLevel = 1;
        fireRate = incomeMultiplier = 1;
        ShotCount = 1;
        TimeMachineXp = 0;
    }

    public void ResetOnTimelineComplete()
    {
        ResetOnEraComplete();
        money = 0;
    }

    public void ResetOnTutorialComplete() => money = 0;

    public void SetShotCount(int count)
    {
        ShotCount = count;
        _savedShotCountChanged.Listeners?.Invoke(count);
    }
}
