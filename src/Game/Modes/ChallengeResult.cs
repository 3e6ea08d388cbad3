using Game.Data;
using Game.Levels;

namespace Game.Modes;

/// <summary>What a won challenge level brings.</summary>
/// <param name="Rewards">Paid when the player claims them.</param>
/// <param name="AlsoCompleted">The battle or dungeon that ended with this level, if any.</param>
public sealed record ChallengeResult(List<CurrencyModification> Rewards, CompletionContext? AlsoCompleted = null)
{
    /// <summary>Drops the rewards that are not currencies.</summary>
    public ChallengeResult(List<RewardInfo> rewards, CompletionContext? alsoCompleted = null)
        : this(ToCurrencies(rewards), alsoCompleted)
    {
    }

    private static List<CurrencyModification> ToCurrencies(List<RewardInfo> rewards) => rewards
        .ConvertAll(static reward => new CurrencyModification(reward.RewardType.AsCurrencyType(), reward.Amount))
        .FindAll(static reward => reward.CurrencyType != CurrencyType.None);
}
