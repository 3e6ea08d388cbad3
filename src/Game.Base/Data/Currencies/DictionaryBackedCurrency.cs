namespace Game.Data;

/// <summary>A currency stored in a dictionary shared with related currencies.</summary>
public sealed class DictionaryBackedCurrency(
    PlayerData playerData, CurrencyType currencyType, NavigationState feature, Func<PlayerData, Dictionary<CurrencyType, float>> map)
    : Currency(playerData, currencyType, feature)
{
    // Not cached: a gift or a reset can replace the dictionary.
    private Dictionary<CurrencyType, float> Amounts => map(PlayerData);

    public override float GetCurrency() => Amounts.GetValueOrDefault(CurrencyType);

    /// <summary>Spending a currency that was never owned does not create an entry.</summary>
    public override void DecreaseCurrency(float amount)
    {
        if (Amounts.ContainsKey(CurrencyType))
        {
            base.DecreaseCurrency(amount);
        }
        else
        {
            ReportChange(-amount);
        }
    }

    protected override void SetAmount(float amount) => Amounts[CurrencyType] = amount;
}
