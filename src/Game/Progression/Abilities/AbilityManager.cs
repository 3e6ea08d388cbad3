using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Progression;

/// <summary>Abilities are unlocked by missions and levelled at random for diamonds. While they are switched on, they replace the cards.</summary>
public sealed class AbilityManager : Singleton<AbilityManager>
{
    private AbilityPersistent _data = null!;

    public static bool UseAbility => Settings.Get<AbilityRemoteConfig>().UseAbility;

    public event Action<List<AbilityConfig>>? OnAbilitiesUnlocked;

    public AbilitySystemConfig Config => AbilitySystemConfig.Current;

    public AbilityStatsController StatsController { get; private set; } = null!;

    public bool ShouldAbilityFeatureCompensate => !UseAbility && _data is { PurchasedAbilityCount: > 0, IsAbilityFeatureCompensated: false };

    public bool CanDraw => GetDrawWeights().Count > 0;

    /// <summary>Missions also run while abilities are switched off.</summary>
    public void Init()
    {
        _data = AbilityPersistent.Current;
        StatsController = new(_data);
        var missions = MissionManager.Instance;
        missions.Init();
        missions.OnMissionCompleted += _ => CheckAbilityMissions();
        CheckAbilityMissions();
        missions.SetAllMissionsProgression();
        if (UseAbility)
        {
            StatsCalculator.Instance.RegisterStatController(StatsController);
        }
    }

    public AbilityData GetAbilityData(AbilityConfig ability) => _data.GetAbilityData(ability.Key);

    public float GetStatValue(StatType statType) => StatsController.GetStat(statType);

    /// <summary>Pays, draws and saves. Returns nothing, and charges nothing, without the diamonds or an ability to level.</summary>
    /// <param name="amount">1 or <see cref="CardManager.BundleCardAmount"/>.</param>
    public List<AbilityConfig> PurchaseWithDiamonds(int amount)
    {
        var (price, source) = amount == 1 ? (Config.AbilityPrice, "ability") : (Config.AbilityBundlePrice, "ability_bundle");
        return CanDraw ? RewardGranter.Grant(() => DiamondPayment.TryPay(price, source) ? PurchaseAbility(amount) : []) : [];
    }

    /// <summary>Levels random unlocked abilities without charge, and returns one entry per level.</summary>
    public List<AbilityConfig> PurchaseAbility(int amount)
    {
        var weights = GetDrawWeights();
        return weights.Count == 0
            ? []
            : Upgrade(Enumerable.Range(0, amount).Select(_ => RarityUtils.PickWeighted(weights, static entry => entry.Weight, Rng.Shared).Ability));
    }

    public List<AbilityConfig> PurchaseAbility(AbilityConfig ability) => Upgrade([ability]);

    public void UnlockAbility(AbilityConfig ability)
    {
        if (GetAbilityData(ability) is { Status: AbilityStatus.Locked } record)
        {
            record.Status = AbilityStatus.Unlocked;
        }
    }

    /// <summary>Each usable ability weighs as much as its rarity, so a rarity's chance grows with the number of its abilities.</summary>
    private List<(AbilityConfig Ability, float Weight)> GetDrawWeights() =>
    [
        .. from ability in Config.AbilityConfigs
           where GetAbilityData(ability).CanUpgrade()
           from entry in Config.RaritySet.WeightedRarities
           where entry.Rarity == ability.Rarity && entry.Weight > 0
           select (ability, entry.Weight),
    ];

    private List<AbilityConfig> Upgrade(IEnumerable<AbilityConfig> abilities) => RewardGranter.Grant(() => abilities.Where(TryPurchaseAbility).ToList());

    private bool TryPurchaseAbility(AbilityConfig ability)
    {
        var record = GetAbilityData(ability);
        if (!record.CanUpgrade())
        {
            return false;
        }

        record.Status = AbilityStatus.Activated;
        record.Level++;
        _data.PurchasedAbilityCount++;
        StatsController.IncreaseStat(ability.GetValue(record.Level) - ability.GetValue(record.Level - 1), ability.StatType);
        OmbreluxLogger.Current.PurchaseAbility();
        return true;
    }

    /// <summary>Starts the next mission of every locked ability, and unlocks those that have none left.</summary>
    private void CheckAbilityMissions()
    {
        var unlocked = Config.AbilityConfigs.FindAll(ability =>
            GetAbilityData(ability).Status == AbilityStatus.Locked && MissionManager.Instance.ActivateSequentialMissions(ability.Missions) == null);
        unlocked.ForEach(UnlockAbility);
        if (unlocked.Count > 0)
        {
            OnAbilitiesUnlocked?.Invoke(unlocked);
        }
    }
}
