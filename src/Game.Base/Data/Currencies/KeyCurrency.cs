namespace Game.Data;

/// <summary>Chest keys. Spending common keys also reduces the amount collected in the level.</summary>
public sealed class KeyCurrency(PlayerData playerData, CurrencyType currencyType, AmountAccessor accessor)
    : FieldBackedCurrency(playerData, currencyType, NavigationState.Hero, accessor)
{
    public override void DecreaseCurrency(float amount)
    {
        if (CurrencyType == CurrencyType.CommonKey)
        {
            CollectedAmountInLevel -= amount;
        }

        base.DecreaseCurrency(amount);
    }

    public override void ResetIncomeMultiplier(CurrencyType idleCurrencyType) =>
        IncomeMultiplier = 1 + StatsCalculator.Instance.GetStatMultiplier(StatType.KeyMultiplier, StatSourceFlag.All);
}
