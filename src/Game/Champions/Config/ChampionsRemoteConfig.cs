using Game.Core;
using Game.Data;

namespace Game.Champions;

public sealed class ChampionsRemoteConfig : BaseRemoteSO<ChampionsRemoteData>
{
    public ChampionsRemoteConfig() => (key, data.IsActive, data.IsPremiumSlotActive) = ("champions_config", true, true);

    /// <param name="value">In unlock tokens; the largest float for a champion without a price.</param>
    public bool TryGetChampionUnlockPrice(ChampionType championType, out float value)
    {
        var price = data.ChampionUnlockPrices.Find(championType, static (entry, type) => entry.ChampionType == type);
        value = price?.Value ?? float.MaxValue;
        return price != null;
    }

    /// <summary>The price grows by one table entry per level; the last entry repeats.</summary>
    /// <param name="level">The level to be reached.</param>
    public (float Shards, float Tokens) GetChampionLevelUpPrice(int level)
    {
        float shards = 0, tokens = 0;
        for (int i = 0; i < level - 1; i++)
        {
            var increment = data.ChampionLevelUpPrices[Math.Min(i, data.ChampionLevelUpPrices.Count - 1)];
            shards += increment.ChampionShardAmount;
            tokens += increment.UpgradeTokenAmount;
        }

        return (shards, tokens);
    }

    protected override string? FindProblem(ChampionsRemoteData record) => record.ChampionLevelUpPrices.Count == 0 ? "It has no level-up prices." : null;
}
