using Engine;
using Game.Data;
using Game.Levels;

namespace Game.Extras;

/// <summary>The player rank. Nothing in the game grants rank XP or applies the level caps.</summary>
[Table]
public sealed class RankConfig
{
    public const int NoLimit = int.MaxValue;

    public RankLevelUpConfig RankLevelUpConfig = new();
    public RankSprites RankSprites = new();
    public Dictionary<RarityQuality, float> NewPurchaseCardsXp = [];
    public Dictionary<RarityQuality, float> LevelUpCardsXp = [];
    public List<IncreaseByLevelData> DiamondPerRankConfig = [];

    /// <summary>The caps of each era's upgrades, in ascending rank. An era without an entry has none.</summary>
    public Dictionary<EraType, List<RankData>> IdleButtonsMaxPerLevelsPerRank = [];

    public static RankConfig Current => Tables.Get<RankConfig>("progression/rank");

    private List<RankData> Caps => IdleButtonsMaxPerLevelsPerRank.GetValueOrDefault(GameplayRuntimeConfig.CurrentEra.EraType, []);

    public float GetRequiredXpToLevelUp(int level) => IncreaseByLevelData.GetCumulativeValue(RankLevelUpConfig.data.XpIncreasePerLevelConfig, level, true);

    public float GetNewPurchaseCardXp(Rarity rarity) => NewPurchaseCardsXp.GetValueOrDefault(rarity.Quality);

    public float GetLevelUpCardXp(Rarity rarity) => LevelUpCardsXp.GetValueOrDefault(rarity.Quality);

    public float GetDiamondReward(int rank) => IncreaseByLevelData.GetIncreaseValue(DiamondPerRankConfig, rank);

    public int GetIdleButtonMaxLevel(int rank) => Caps.Find(entry => entry.Rank > rank)?.IdleMaxLevel ?? NoLimit;

    public int GetNextRankLevelToIncreaseIdleButtonLimit(int rankLevel) => Caps is [var first, ..] && rankLevel < first.Rank
        ? first.Rank
        : Caps.Find(entry => GetIdleButtonMaxLevel(entry.Rank) > GetIdleButtonMaxLevel(rankLevel))?.Rank ?? NoLimit;
}

public sealed class RankLevelUpConfig : BaseRemoteSO<RankThresholdData>;

public sealed class RankThresholdData
{
    public List<IncreaseByLevelData> XpIncreasePerLevelConfig = [];
}
