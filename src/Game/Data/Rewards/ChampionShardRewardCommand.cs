using Game.Champions;

namespace Game.Data;

/// <summary>Grants shards of the unlocked champion with the fewest shards at claim time.</summary>
public sealed class ChampionShardRewardCommand(float amount, RewardSource rewardSource) : IRewardCommand
{
    public (RewardType RewardType, float Amount, RewardSource RewardSource) Execute()
    {
        var shard = ChampionsManager.Instance.GetNextChampionShardToCollect();
        return new ChampionRewardCommand(shard, amount, rewardSource, isMultiplied: false).Execute();
    }
}
