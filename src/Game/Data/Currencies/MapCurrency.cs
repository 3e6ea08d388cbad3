namespace Game;

/// <summary>A currency of a family that shares a map.</summary>
public sealed class MapCurrency(PlayerData playerData, CurrencyType currencyType, NavigationState feature, Dictionary<CurrencyType, float> amounts)
    : Currency(playerData, currencyType, feature)
{
    public override float GetCurrency() => amounts.GetValueOrDefault(CurrencyType);

    /// <summary>What was never owned leaves no trace when it is spent.</summary>
    public override void DecreaseCurrency(float amount)
    {
        if (amounts.ContainsKey(CurrencyType))
        {
            base.DecreaseCurrency(amount);
        }
        else
        {
            OnCurrencyChanged?.Invoke(-amount);
        }
    }

    protected override void Store(float amount) => amounts[CurrencyType] = amount;
}
