using Game.Data;

namespace Game.Champions;

internal sealed class ChampionRewards : IFeatureRewards
{
    public IRewardCommand? CreateRewardCommand(RewardInfo rewardInfo, RewardSource rewardSource) => rewardInfo.RewardType switch
    {
        RewardType.ChampionUnlockToken => new ChampionRewardCommand(CurrencyType.ChampionUnlockToken, rewardInfo.Amount, rewardSource, isMultiplied: false),
        RewardType.ChampionUpgradeToken => new ChampionRewardCommand(CurrencyType.ChampionUpgradeToken, rewardInfo.Amount, rewardSource, isMultiplied: true),
        RewardType.ChampionShard => new ChampionShardRewardCommand(rewardInfo.Amount, rewardSource),
        _ => null,
    };
}
