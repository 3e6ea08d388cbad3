using Game.Core;

namespace Game.Data;

/// <summary>Creates the reward commands for one reward source.</summary>
public sealed class RewardFactory(EnergyController energyController, RewardSource rewardSource)
{
    private static readonly List<IFeatureRewards> _features = ReflectionUtils.CreateAll<IFeatureRewards>();

    /// <summary>True if a reward track can pay this reward. Needs no managers.</summary>
    public static bool CanGrant(RewardInfo rewardInfo) => new RewardFactory(null!, RewardSource.Unset).TryCreateRewardCommand(rewardInfo) != null;

    /// <exception cref="InvalidOperationException">The reward type cannot be granted; tables must not use it.</exception>
    public IRewardCommand CreateRewardCommand(RewardInfo rewardInfo) => TryCreateRewardCommand(rewardInfo) ??
        throw new InvalidOperationException(rewardInfo.RewardType == RewardType.None ? "Reward type is None!" : "Reward type is unidentified!");

    /// <returns>Null if the reward type cannot be granted.</returns>
    public IRewardCommand? TryCreateRewardCommand(RewardInfo rewardInfo)
    {
        float amount = rewardInfo.Amount;
        switch (rewardInfo.RewardType)
        {
            case RewardType.Diamond:
                return new DiamondRewardCommand(amount, rewardSource);
            case RewardType.Energy:
                return new EnergyRewardCommand(amount, rewardSource, energyController);
            case RewardType.CommonKey:
                return new CurrencyRewardCommand(CurrencyType.CommonKey, amount, rewardSource, isMultiplied: false);
            case RewardType.IdleUpgradeToken or RewardType.RareKey or RewardType.PetFood or RewardType.PetBuildToken or RewardType.TowerTicket or
                RewardType.ResearchSkipTicket or RewardType.TalentTicket1 or RewardType.TalentTicket2:
                return new CurrencyRewardCommand(rewardInfo.RewardType.AsCurrencyType(), amount, rewardSource);
            default:
                return _features.Select(feature => feature.CreateRewardCommand(rewardInfo, rewardSource)).FirstOrDefault(static command => command != null);
        }
    }
}
