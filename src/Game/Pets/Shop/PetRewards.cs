/*
 * Turns a pet egg reward into its command and answers null for other reward types.
 */
using Game.Data;

namespace Game.Pets;

internal sealed class PetRewards : IFeatureRewards
{
    public IRewardCommand? CreateRewardCommand(RewardInfo rewardInfo, RewardSource rewardSource) =>
        rewardInfo.RewardType == RewardType.PetEgg ? new PetEggRewardCommand(rewardInfo.Amount, rewardSource) : null;
}
