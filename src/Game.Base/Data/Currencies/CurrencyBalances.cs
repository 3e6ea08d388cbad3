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

    public static void Pay(this CurrencyType currency, float amount) => CurrencyManager.Instance.DecreaseCurrency(new(currency, amount));

    public static void Receive(this CurrencyType currency, float amount) => CurrencyManager.Instance.IncreaseCurrency(new(currency, amount));
}
