namespace Game.Data;

/// <summary>Short forms for what most rules do with a currency.</summary>
public static class CurrencyBalances
{
    /// <summary>The amount that the player holds.</summary>
    public static float Balance(this CurrencyType currency) => CurrencyManager.Instance.GetCurrencyAmount(currency);

    public static bool CanPay(this CurrencyType currency, float amount) => CurrencyManager.Instance.IsAffordable(currency, amount);

    public static void Pay(this CurrencyType currency, float amount) => CurrencyManager.Instance.DecreaseCurrency(new(currency, amount));

    public static void Receive(this CurrencyType currency, float amount) => CurrencyManager.Instance.IncreaseCurrency(new(currency, amount));
}
