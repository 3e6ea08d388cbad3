namespace Game.Data;

public static class CurrencyBalances
{
    /// <summary>The amount that the player holds.</summary>
    public static float Balance(this CurrencyType currency) => CurrencyManager.Instance.GetCurrencyAmount(currency);

    public static bool CanPay(this CurrencyType currency, float amount) => CurrencyManager.Instance.IsAffordable(currency, amount);

    public static void Pay(this CurrencyType currency, float amount) => CurrencyManager.Instance.DecreaseCurrency(new(currency, amount));
}
