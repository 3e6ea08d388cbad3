using Game.Data;
using Game.Integration;

namespace Game.Champions;

/// <summary>Grants champion tokens or shards.</summary>
public sealed class ChampionRewardCommand(CurrencyType currencyType, float amount, RewardSource rewardSource, bool isMultiplied)
    : CurrencyRewardCommand(currencyType, amount, rewardSource, isMultiplied)
{
    protected override void SendAnalytics() =>
        OmbreluxLogger.Current.ChampionsTokenClaimed(CurrencyType, Amount, RewardSource.AsCurrencyActionSource());
}
