using Game.Data;

namespace Game.Champions;

/// <summary>Grants shards of the unlocked champion who has received least, chosen at claim time.</summary>
public sealed class ChampionShardRewardCommand(float amount, RewardSource rewardSource) : IRewardCommand
{
    public (RewardType RewardType, float Amount, RewardSource RewardSource) Execute()
    {
        var shard = ChampionsManager.Instance.Config.GetNextChampionShardToCollect();
        return new ChampionRewardCommand(shard, amount, rewardSource, isMultiplied: false).Execute();
    }
}
