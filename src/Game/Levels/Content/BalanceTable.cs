using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Balance values of the first era. Later eras multiply damage, health, coins and prices by their scale;
/// values that count hits or contacts are not scaled.
/// </summary>
[Engine.Table]
public sealed class BalanceTable
{
    /// <summary>Ratio of each era's scale to the previous era's.</summary>
    public float ScalePerEra = 2;

    /// <summary>
    /// How many times more each of a timeline's eras pays and asks for than the one before, beyond their scale. Otherwise the last coins
    /// of an era would buy half of the next one's upgrades.
    /// </summary>
    public float CoinsPerEra = 1;

    /// <summary>An era without an entry uses factors of 1.</summary>
    public Dictionary<EraType, EraFactors> EraFactors = [];

    /// <summary>Exponents: the second play of the last timeline multiplies its eras' factors by 2 to these powers.</summary>
    public EraFactors RepeatGrowth = new();

    /// <summary>
    /// Exponents: the n-th play multiplies them once more, by n/2 to these powers. The wall's is high, because players gain damage, fire rate,
    /// range and warriors from timeline to timeline, and a run multiplies these.
    /// </summary>
    public EraFactors LateGrowth = new();

    /// <summary>The timeline with which <see cref="LateGrowth"/> ends, so that no wall grows out of reach for good.</summary>
    public int HardestTimeline = 1000;

    public List<float> WarriorDamage = [];
    public float WarriorDamagePerExtraLevel;

    /// <summary>Warrior health = damage * this factor.</summary>
    public float HealthPerDamage = 3;
    public float WarriorHeight = 2;

    /// <summary>The crowd that gives its companions their full damage. It grows with every warrior, beyond this number too.</summary>
    public float FullCrowd = 90;

    /// <summary>The same in a battle, where crowds are small.</summary>
    public float FullBattleCrowd = 20;

    /// <summary>How much the companions' damage follows the crowd's strength in the main game, as an exponent; 0 for not at all.</summary>
    public float CompanionLoyalty = 1;

    /// <summary>The first layer's health. It grows with the era's wall factor, as the others do.</summary>
    public float HexStartHealth = 1;

    /// <summary>How much of this the very first layer has, so that a run that went badly still breaks something.</summary>
    public float FirstHexShare = 1;

    /// <summary>Ratio of each layer's health to that of the one before. An equal ratio makes every upgrade worth as many layers, early and late in an era.</summary>
    public float HexHealthGrowth = 1.3f;

    /// <summary>Health added per layer in the first era, whose crowd grows from next to nothing.</summary>
    public List<IncreaseByLevelData> FirstEraHexHealthIncrease = [];
    public int HexReward = 10;

    /// <summary>Multiplies the health of all walls.</summary>
    public float WallFit = 1;

    /// <summary>
    /// A layer with x times the first one's health pays x to this power times as much, so that more strength brings more coins early and
    /// late in an era.
    /// </summary>
    public float HexRewardExponent;

    /// <summary>The share of <see cref="HexReward"/> that even the weakest layers pay, so that a run that went badly buys something.</summary>
    public float LeastHexRewardShare = 1;

    public float HexDistance = 4;

    public List<float> HexOffsetsX = [];

    /// <summary>Multiply the coins in level files, which are written for the first era of a timeline.</summary>
    public float HeapCoins = 1, EnemyCoins = 1;

    /// <summary>The share of its health with which a hard era's wave returns each time it has won, so that no level stops a player for long.</summary>
    public float RepeatedWaveHealth = 1;

    /// <summary>The same for the number of its enemies.</summary>
    public float RepeatedWaveCount = 1;

    /// <summary>How many layers of the previous era's wall stand before the current one's.</summary>
    public int PreviousHexLayers = 3;

    /// <summary>Number of hexagon wall layers, by the era's index in its timeline.</summary>
    public List<int> HexLayers = [];

    /// <summary>The same for the very first era.</summary>
    public int FirstEraHexLayers = 1;

    /// <summary>Additional layers by timeline index, the last value for all later ones; they offset what players bring along from earlier timelines.</summary>
    public List<int> ExtraHexLayersByTimeline = [0];

    /// <summary>The value with which a gate doubles its stat.</summary>
    public Dictionary<UpgradeType, float> GateDividers = [];
    public List<int> TimeMachineLevelThresholds = [];

    /// <summary>
    /// How steeply the thresholds go on growing beyond the listed ones. If they didn't, the last machines of a road would gain dozens of levels,
    /// and a run would depend on what the road has there instead of on the player's upgrades.
    /// </summary>
    public float TimeMachineLevelExponent = 1;
    public List<int> TimeMachineCountThresholds = [];

    /// <summary>Lower thresholds for the first era, so that new players see the crowd grow sooner.</summary>
    public List<int> FirstEraTimeMachineCountThresholds = [];

    public float DiamondOreHealth;
    public float FrozenCommonKeyHealth;
    public float FrozenRareKeyHealth;

    /// <summary>Prices in coins.</summary>
    public List<UpgradeCardData> Upgrades = [];

    /// <summary>
    /// What an upgrade's first level costs in hard eras. Their runs bring about as many diamonds each, so the prices rise less than coin
    /// prices. Range, which outlives them, costs as many diamonds there as coins in the first era.
    /// </summary>
    public float DiamondsPerUpgrade;

    /// <summary>How much more each further level costs there.</summary>
    public float DiamondsPerLevel;

    public float DiamondReward = 40;

    /// <summary>Higher than usual because upgrades in hard eras cost diamonds.</summary>
    public float HardDiamondReward = 180;
    public float CommonKeyReward = 5;
    public float RareKeyReward = 1;
    public float RankXpReward = 100;

    /// <summary>Completing a timeline grants its last era's rewards.</summary>
    public float LastEraDiamondReward = 200;
    public float LastEraCommonKeyReward = 10;
    public float LastEraRareKeyReward = 3;

    public int FirstEraLevels = 6;
    public int StandardLevels = 8;
    public int HardLevels = 5;

    /// <summary>How many of an era's last levels are repeated once all have been played.</summary>
    public int RepeatedLevels = 3;

    /// <summary>Standard eras have this many further levels, as hard as the last one, before they repeat any.</summary>
    public int ExtraLevels = 8;
}
