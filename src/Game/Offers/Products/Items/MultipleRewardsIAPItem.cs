using Game.Data;

namespace Game.Offers;

/// <summary>Several rewards under one icon. The rewards dialog lists what they turned out to be.</summary>
public sealed class MultipleRewardsIAPItem : IAPProductItem
{
    public List<RewardInfo> RewardInfos = [];

    public override bool CanGrant => RewardInfos.Exists(static reward => SingleRewardIAPItem.CanGrantReward(reward.RewardType));

    public override List<(RewardType Type, float Amount)> Purchase()
    {
        // All commands are created first, so that a bad reward fails the item before anything is paid.
        var commands = RewardInfos.FindAll(static reward => SingleRewardIAPItem.CanGrantReward(reward.RewardType)).ConvertAll(SingleRewardIAPItem.CreateCommand);
        return [.. commands.Select(static command => command.Execute()).Select(static paid => (paid.RewardType, paid.Amount))];
    }
}
