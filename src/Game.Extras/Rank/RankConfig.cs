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

    public static RankConfig Current => Tables.Get<RankConfig>("progression/rank");

    private static List<RankData> IdleButtonsMaxPerLevelsPerRank => GameplayRuntimeConfig.Instance.CurrentEra.IdleButtonsMaxPerLevelsPerRank;

    public float GetRequiredXpToLevelUp(int level) => IncreaseByLevelData.GetCumulativeValue(RankLevelUpConfig.data.XpIncreasePerLevelConfig, level, true);

    public float GetNewPurchaseCardXp(Rarity rarity) => NewPurchaseCardsXp.GetValueOrDefault(rarity.Quality);

    public float GetLevelUpCardXp(Rarity rarity) => LevelUpCardsXp.GetValueOrDefault(rarity.Quality);

    public float GetDiamondReward(int rank) => IncreaseByLevelData.GetIncreaseValue(DiamondPerRankConfig, rank);

    public int GetIdleButtonMaxLevel(int rank) => IdleButtonsMaxPerLevelsPerRank.Find(entry => entry.Rank > rank)?.IdleMaxLevel ?? NoLimit;

    public int GetNextRankLevelToIncreaseIdleButtonLimit(int rankLevel) => IdleButtonsMaxPerLevelsPerRank is [var first, ..] && rankLevel < first.Rank
        ? first.Rank
        : IdleButtonsMaxPerLevelsPerRank.Find(entry => GetIdleButtonMaxLevel(entry.Rank) > GetIdleButtonMaxLevel(rankLevel))?.Rank ?? NoLimit;
}

public sealed class RankLevelUpConfig : BaseRemoteSO<RankThresholdData>;

public sealed class RankThresholdData
{
    public List<IncreaseByLevelData> XpIncreasePerLevelConfig = [];
}
