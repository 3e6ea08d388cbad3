using Game.Data;
using Game.Levels;

namespace Game.Modes;

/// <summary>A battle or dungeon: a few levels that are played in order and pay rewards.</summary>
public abstract class LevelSeries
{
    public LevelSettings LevelSettings = new();

    public int LevelCount => LevelSettings.LevelCount;

    public bool IsLastLevel(int index) => LevelSettings.IsLastLevel(index);

    public abstract KeyRewardValue GetKeyRewardValue(int level);

    /// <summary>The level's keys, as far as it pays any.</summary>
    public virtual List<RewardInfo> GetRewards(int level)
    {
        var keys = GetKeyRewardValue(level);
        List<RewardInfo> rewards = [new(RewardType.CommonKey, keys.CommonKey), new(RewardType.RareKey, keys.RareKey)];
        return rewards.FindAll(static reward => reward.Amount > 0);
    }
}
