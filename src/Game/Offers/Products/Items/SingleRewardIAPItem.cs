using Game.Data;

namespace Game.Offers;

/// <summary>Any reward that <see cref="RewardFactory"/> can grant, such as pickaxes or random champion shards.</summary>
public sealed class SingleRewardIAPItem : ConsumableProductItem
{
    public override bool CanGrant => CanGrantReward(RewardType);

    public override List<(RewardType Type, float Amount)> Purchase()
    {
        CreateCommand(new(RewardType, amount)).Execute();
        return Rewards;
    }

    internal static bool CanGrantReward(RewardType type) =>
        type != RewardType.Energy || EnergyManager.Instance.EnergyController.IsEnergySystemEnabled();

    internal static IRewardCommand CreateCommand(RewardInfo reward) =>
        new RewardFactory(EnergyManager.Instance.EnergyController, RewardSource.IAPItem).CreateRewardCommand(reward);
}
