/*
 * Pairs a reward type with its amount, as a RewardStep lists them.
 */
namespace Game.Data;

public sealed class RewardInfo
{
    public RewardType RewardType;
    public float Amount;

    public RewardInfo()
    {
    }

    public RewardInfo(RewardType rewardType, float amount) => (RewardType, Amount) = (rewardType, amount);
}
