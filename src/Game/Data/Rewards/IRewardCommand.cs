namespace Game;

/// <summary>Grants one reward, once.</summary>
public interface IRewardCommand
{
    /// <returns>What is shown to the player.</returns>
    (RewardType RewardType, float Amount, RewardSource RewardSource) Execute();
}
