namespace Game.Data;

public sealed class DiamondRewardCommand(float amount, RewardSource rewardSource)
    : CurrencyRewardCommand(CurrencyType.Diamond, amount, rewardSource)
{
    protected override void SendAnalytics()
    {
        string source = RewardSource switch
        {
            RewardSource.TimelinePass => "timeline_pass",
            RewardSource.TowerFund => "tower_fund",
            _ => "unknown",
        };
        Analytics.DiamondEarned(source, (int)Amount);
    }
}
