namespace Game;

/// <summary>Tools of the mine; who counts them hears of each that is used.</summary>
public sealed class MineToolCurrency(PlayerData playerData, CurrencyType currencyType, AmountPlace place)
    : FieldCurrency(playerData, currencyType, NavigationState.Talents, place)
{
    public override void DecreaseCurrency(float amount)
    {
        base.DecreaseCurrency(amount);
        OnCurrencySpent?.Invoke(amount);
    }
}
