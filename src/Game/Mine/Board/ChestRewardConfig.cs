using Game.Data;

namespace Game.Mine;

public sealed class ChestRewardConfig
{
    /// <summary>Currencies only.</summary>
    public List<RewardInfo> ChestRewards = [];
}
