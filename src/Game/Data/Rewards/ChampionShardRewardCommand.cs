namespace Game;

/// <summary>Shards of the champion who needs them most when the reward is taken.</summary>
public sealed class ChampionShardRewardCommand(float amount, RewardSource rewardSource) : IRewardCommand
{
    public (RewardType RewardType, float Amount, RewardSource RewardSource) Execute()
    {
        var shard = ChampionsManager.Instance.GetNextChampionShardToCollect();
        return new ChampionRewardCommand(shard, amount, rewardSource, isMultiplied: false).Execute();
    }
}
