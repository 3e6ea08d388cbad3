using Game.Data;
using Game.Levels;

namespace Game.Modes;

/// <summary>A battle or dungeon: a few levels that are played in order and pay rewards.</summary>
public abstract class LevelSeries
{
    public LevelSettings LevelSettings = new();

    public int LevelCount => LevelSettings.LevelCount;

    public bool IsLastLevel(int index) => index + 1 >= LevelCount;

    public abstract KeyRewardValue GetKeyRewardValue(int level);

    /// <summary>How many wins from a level on lead to a rare key; 0 if none of the levels left pays one.</summary>
    public int CountWinsToRareKey(int level)
    {
        for (int i = level; i < LevelCount; i++)
        {
            if (GetKeyRewardValue(i).RareKey > 0)
            {
                return i - level + 1;
            }
        }

        return 0;
    }

    /// <summary>The level's keys, as far as it pays any.</summary>
    public virtual List<RewardInfo> GetRewards(int level)
    {
        var keys = GetKeyRewardValue(level);
        List<RewardInfo> rewards = [new(RewardType.CommonKey, keys.CommonKey), new(RewardType.RareKey, keys.RareKey)];
        return rewards.FindAll(static reward => reward.Amount > 0);
    }
}
