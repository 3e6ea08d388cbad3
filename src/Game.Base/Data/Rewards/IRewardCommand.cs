namespace Game.Data;

/// <summary>Grants one reward.</summary>
public interface IRewardCommand
{
    /// <returns>The reward to display.</returns>
    (RewardType RewardType, float Amount, RewardSource RewardSource) Execute();
}
