namespace Game;

/// <summary>A currency of a family that shares a map.</summary>
public sealed class MapCurrency(
    PlayerData playerData, CurrencyType currencyType, NavigationState feature, Func<PlayerData, Dictionary<CurrencyType, float>> map)
    : Currency(playerData, currencyType, feature)
{
    // Asked for each time: a gift or a reset may put another map in its place.
    private Dictionary<CurrencyType, float> Amounts => map(PlayerData);

    public override float GetCurrency() => Amounts.GetValueOrDefault(CurrencyType);

    /// <summary>What was never owned leaves no trace when it is spent.</summary>
    public override void DecreaseCurrency(float amount)
    {
        if (Amounts.ContainsKey(CurrencyType))
        {
            base.DecreaseCurrency(amount);
        }
        else
        {
            OnCurrencyChanged?.Invoke(-amount);
        }
    }

    protected override void Store(float amount) => Amounts[CurrencyType] = amount;
}
