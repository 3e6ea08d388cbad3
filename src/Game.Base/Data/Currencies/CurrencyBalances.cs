namespace Game.Data;

public static class CurrencyBalances
{
    /// <summary>The amount that the player holds.</summary>
    public static float Balance(this CurrencyType currency) => CurrencyManager.Instance.GetCurrencyAmount(currency);
}
