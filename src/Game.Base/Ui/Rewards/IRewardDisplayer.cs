using Game.Data;

namespace Game.Ui;

/// <summary>Shows a reward that has already been granted.</summary>
public interface IRewardDisplayer
{
    /// <param name="excludeFromExitParticles">Reward types that must not fly to their counters on closing.</param>
    /// <param name="includeToExitParticles">Reward types that fly to their counters although they don't by default.</param>
    void DisplayReward(
        RewardType rewardType, float changeAmount, List<RewardType>? excludeFromExitParticles = null, List<RewardType>? includeToExitParticles = null);
}
