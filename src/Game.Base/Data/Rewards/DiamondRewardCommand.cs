/*
 * Pays diamonds through the inherited Execute and uses its analytics step to raise Paid, so
 * listeners run after the grant.
 */
using Engine;

namespace Game.Data;

public sealed class DiamondRewardCommand(float amount, RewardSource rewardSource)
    : CurrencyRewardCommand(CurrencyType.Diamond, amount, rewardSource)
{
    private static readonly HostEvent<Action<RewardSource, int>> _paid = new();

    /// <summary>Raised with the amount after a reward was paid.</summary>
    public static event Action<RewardSource, int> Paid { add => _paid.Add(value); remove => _paid.Remove(value); }

    /// <summary>
    /// The cast drops the fraction: for 2.9 listeners get 2, while Execute returns 2.9.
    /// </summary>
    protected override void SendAnalytics() => _paid.Listeners?.Invoke(RewardSource, (int)Amount);
}
