namespace Game.Data;

/// <summary>A mine tool. Raises <see cref="Currency.OnCurrencySpent"/> on each use.</summary>
public sealed class MineToolCurrency(PlayerData playerData, CurrencyType currencyType, AmountAccessor accessor)
    : FieldBackedCurrency(playerData, currencyType, NavigationState.Talents, accessor)
{
    public override void DecreaseCurrency(float amount)
    {
        base.DecreaseCurrency(amount);
        ReportSpending(amount);
    }
}
