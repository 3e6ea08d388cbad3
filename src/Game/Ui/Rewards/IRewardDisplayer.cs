namespace Game;

/// <summary>Shows the player a reward that was given.</summary>
public interface IRewardDisplayer
{
    /// <param name="excludeFromExitParticles">These don't fly to their counters at the end.</param>
    /// <param name="includeToExitParticles">These do, though they usually don't.</param>
    void DisplayReward(
        RewardType rewardType, float changeAmount, List<RewardType>? excludeFromExitParticles = null, List<RewardType>? includeToExitParticles = null);
}
