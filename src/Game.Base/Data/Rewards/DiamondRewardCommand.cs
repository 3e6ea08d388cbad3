namespace Game.Data;

public sealed class DiamondRewardCommand(float amount, RewardSource rewardSource)
    : CurrencyRewardCommand(CurrencyType.Diamond, amount, rewardSource)
{
    /// <summary>Raised with the amount after a reward was paid.</summary>
    public static Action<RewardSource, int>? Paid { get; set; }

    protected override void SendAnalytics() => Paid?.Invoke(RewardSource, (int)Amount);
}
