using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Balance values of the first era. Later eras multiply them by the strength of their crowds; values that count hits or contacts stay the same.
/// </summary>
[Engine.Table]
public sealed class BalanceTable
{
    /// <summary>Ratio of each era's warrior damage and health to that of the era before.</summary>
    public float DamagePerEra;

    /// <summary>The timelines in which damage grows. Later ones have that of the last of them, era by era.</summary>
    public int GrowingTimelines;

    /// <summary>
    /// For the eras of each timeline: how many times as strong as their plain damage cards, gear, companions and all else that players keep
    /// make the crowds. Walls, enemies, gates, time machines, coins and prices follow it.
    /// </summary>
    public List<List<float>> Bonuses = [];

    public List<float> WarriorDamage = [];
    public float WarriorDamagePerExtraLevel;

    /// <summary>Warrior health = damage * this factor.</summary>
    public float HealthPerDamage;
    public float WarriorHeight;

    /// <summary>The health of the wall's first block. A block pays as many coins as it has health.</summary>
    public float HexStartHealth;

    /// <summary>How much more health the blocks of each further layer have.</summary>
    public float HexHealthIncrease;

    /// <summary>Number of layers. Those of the era before stand in front of them.</summary>
    public int HexLayers;

    /// <summary>Metres from one layer to the next.</summary>
    public float HexDistance;

    /// <summary>Where the blocks of a layer stand across the road. The eras take the rows in turn.</summary>
    public List<List<float>> HexOffsetsX = [];

    /// <summary>A gate's value for one more shot a second, one more second of range, or twice the coins.</summary>
    public Dictionary<UpgradeType, float> GateDividers = [];

    /// <summary>The damage with which a time machine's warriors gain a level.</summary>
    public List<int> TimeMachineLevelThresholds = [];

    /// <summary>The XP with which all time machines gain a warrior.</summary>
    public List<int> TimeMachineCountThresholds = [];

    public float DiamondOreHealth;
    public float FrozenCommonKeyHealth;
    public float FrozenRareKeyHealth;

    public Dictionary<UpgradeType, Upgrade> Upgrades = [];

    /// <summary>What an upgrade's next level costs more than the one before, for a <see cref="Upgrade.Price"/> of 1.</summary>
    public List<IncreaseByLevelData> UpgradePrices = [];

    /// <summary>The same for every upgrade of a hard era, in diamonds.</summary>
    public List<IncreaseByLevelData> HardUpgradePrices = [];

    public float DiamondReward;

    /// <summary>Higher than usual because upgrades in hard eras cost diamonds.</summary>
    public float HardDiamondReward;
    public float CommonKeyReward;
    public float RareKeyReward;
    public float RankXpReward;

    /// <summary>Completing a timeline grants its last era's rewards.</summary>
    public float LastEraDiamondReward;
    public float LastEraCommonKeyReward;
    public float LastEraRareKeyReward;

    public int StandardLevels;
    public int HardLevels;

    /// <summary>How many of an era's last levels are repeated, in random order, once all have been played.</summary>
    public int RepeatedLevels;

    public sealed class Upgrade
    {
        public int MaxLevel;

        /// <summary>What each level adds. AddWarrior and Evolve have none: their levels themselves count.</summary>
        public float Gain;
        public float Price = 1;
    }
}
