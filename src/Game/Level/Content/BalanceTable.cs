namespace Game;

/// <summary>
/// The numbers of the first era. Each later era multiplies damage, health, coins and prices by its scale;
/// what counts hits or contacts stays as it is.
/// </summary>
[Engine.Table]
public sealed class BalanceTable
{
    /// <summary>Each era's scale is the last one's times this.</summary>
    public float ScalePerEra = 2;

    public List<float> WarriorDamage = [];
    public float WarriorDamagePerFurtherLevel;

    /// <summary>A warrior's health is his damage times this.</summary>
    public float HealthPerDamage = 3;
    public float WarriorHeight = 2;

    public int HexStartHealth = 4;
    public int HexReward = 10;
    public float HexDistance = 4;
    public List<float> HexOffsetsX = [];
    public List<IncreaseByLevelData> HexHealthIncrease = [];

    /// <summary>Layers of the wall, by the era's place in its timeline.</summary>
    public List<int> HexLayers = [];

    /// <summary>So many more, by timeline: the range that the player keeps makes each one's start easier.</summary>
    public List<int> MoreHexLayers = [0];

    public Dictionary<UpgradeType, float> GateDividers = [];
    public List<int> TimeMachineLevelThresholds = [];
    public List<int> TimeMachineCountThresholds = [];

    /// <summary>The very first era lets the player feel growth sooner.</summary>
    public List<int> FirstEraTimeMachineCountThresholds = [];

    public float DiamondOreHealth;
    public float FrozenCommonKeyHealth;
    public float FrozenRareKeyHealth;

    /// <summary>Prices in coins.</summary>
    public List<UpgradeCardData> Upgrades = [];

    /// <summary>Prices in diamonds, for hard eras. They are never scaled.</summary>
    public List<IncreaseByLevelData> HardUpgradePrices = [];

    public float DiamondReward = 40;

    /// <summary>Hard eras cost diamonds, and the next one may be near.</summary>
    public float HardDiamondReward = 180;
    public float CommonKeyReward = 5;
    public float RareKeyReward = 1;
    public float RankXpReward = 100;
    public int EnergyReward = 3;
    public int HardEnergyReward = 5;

    /// <summary>The end of a timeline pays the rewards of its last era.</summary>
    public float LastEraDiamondReward = 200;
    public float LastEraCommonKeyReward = 10;
    public float LastEraRareKeyReward = 3;

    public int FirstEraLevels = 6;
    public int StandardLevels = 8;
    public int HardLevels = 5;

    /// <summary>So many of an era's last levels are repeated once all were played.</summary>
    public int RepeatedLevels = 3;
}
