using Game.Core;

namespace Game.Data;

/// <summary>Short forms for what most rules do with a currency.</summary>
public static class CurrencyBalances
{
    /// <summary>Of a sum of many fractions, while the balance is small enough to show single coins.</summary>
    private const float RoundingError = 0.01f;

    /// <summary>The amount that the player holds.</summary>
    public static float Balance(this CurrencyType currency) => CurrencyManager.Instance.GetCurrencyAmount(currency);

    /// <summary>
    /// The whole coins that the player held before an amount that has come in since. It is exact where the difference of two fractions isn't, so that a
    /// counter never steps back.
    /// </summary>
    public static float WholeBalanceBefore(this CurrencyType currency, float received)
    {
        float balance = currency.Balance();
        return MathF.Floor(MathF.Min(balance, balance - received + RoundingError));
    }

    public static bool CanPay(this CurrencyType currency, float amount) => CurrencyManager.Instance.IsAffordable(currency, amount);

    /// <summary>Takes the amount from the player. Check <see cref="CanPay"/> first.</summary>
    public static void Pay(
        this CurrencyType currency, float amount, GameMode mode = GameMode.Unknown, CurrencyActionSource source = CurrencyActionSource.None) =>
        CurrencyManager.Instance.DecreaseCurrency(new(currency, amount, mode, source));

    /// <summary>Gives the amount times the currency's income multiplier.</summary>
    /// <returns>The amount given.</returns>
    public static float Receive(
        this CurrencyType currency, float amount, GameMode mode = GameMode.Unknown, CurrencyActionSource source = CurrencyActionSource.None) =>
        CurrencyManager.Instance.IncreaseCurrency(new(currency, amount, mode, source));

    /// <summary>Gives exactly the amount.</summary>
    public static void Credit(
        this CurrencyType currency, float amount, GameMode mode = GameMode.Unknown, CurrencyActionSource source = CurrencyActionSource.None) =>
        CurrencyManager.Instance.IncreaseCurrencyNonMultiplier(new(currency, amount, mode, source));
}
