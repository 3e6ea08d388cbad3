using Game.Data;

namespace Game.Mine;

internal sealed class MineRewards : IFeatureRewards
{
    public IRewardCommand? CreateRewardCommand(RewardInfo rewardInfo, RewardSource rewardSource) =>
        rewardInfo.RewardType is RewardType.Pickaxe or RewardType.Drill or RewardType.Dynamite
            ? new MineToolRewardCommand(rewardInfo.RewardType.AsCurrencyType(), rewardInfo.Amount, rewardSource)
            : null;
}
