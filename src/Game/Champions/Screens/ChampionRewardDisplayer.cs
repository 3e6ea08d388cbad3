using Game.Data;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>Shows unlock tokens and shards as progress. Those that bring no champion nearer to anything are not shown.</summary>
public sealed class ChampionRewardDisplayer(ChampionsTab tab) : IRewardDisplayer
{
    public void DisplayReward(
        RewardType rewardType, float changeAmount, List<RewardType>? excludeFromExitParticles = null, List<RewardType>? includeToExitParticles = null)
    {
        var currency = rewardType.AsCurrencyType();
        float final = currency.Balance();
        float previous = MathF.Max(0, final - changeAmount);
        if (changeAmount > 0 && FindGoal(currency, previous) is var (champion, price))
        {
            tab.ChampionProgressAnimationDialog.Init(champion, currency, previous, final, price);
        }
    }

    private static (Champion Champion, float Price)? FindGoal(CurrencyType currency, float previous)
    {
        if (currency == CurrencyType.ChampionUnlockToken)
        {
            return Config.Champions.Find(IsNextToUnlock) is { } next && Remote.TryGetChampionUnlockPrice(next.ChampionType, out float price) && price >= previous
                ? (next, price)
                : null;
        }

        return Config.Champions.Find(champion => champion.ShardType == currency) is { } owner &&
            Save.IsChampionUnlocked(owner.ChampionType) && !Save.IsChampionMaxLevel(owner.ChampionType)
            ? (owner, GetLevelUpShardPrice(owner))
            : null;
    }
}
