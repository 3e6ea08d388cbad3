namespace Game;

/// <summary>Keys to chests. Spent common keys also count as not collected in the level.</summary>
public sealed class KeyCurrency(PlayerData playerData, CurrencyType currencyType, AmountPlace place)
    : FieldCurrency(playerData, currencyType, NavigationState.Hero, place)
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
