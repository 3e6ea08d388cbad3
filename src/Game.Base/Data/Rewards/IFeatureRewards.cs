namespace Game.Data;

/// <summary>Creates the commands of the rewards that a feature pays in its own way. <see cref="RewardFactory"/> finds the classes by reflection.</summary>
public interface IFeatureRewards
{
    /// <returns>Null if the reward is not the feature's.</returns>
    IRewardCommand? CreateRewardCommand(RewardInfo rewardInfo, RewardSource rewardSource);
}
