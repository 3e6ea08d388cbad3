namespace Game.Data;

/// <summary>Returns a reference to the <see cref="PlayerData"/> field that holds a balance.</summary>
public delegate ref float AmountAccessor(PlayerData playerData);

/// <summary>A currency stored in its own <see cref="PlayerData"/> field.</summary>
public class FieldBackedCurrency(PlayerData playerData, CurrencyType currencyType, NavigationState? feature, AmountAccessor accessor)
    : Currency(playerData, currencyType, feature)
{
    public override float GetCurrency() => accessor(PlayerData);

    protected override void SetAmount(float amount) => accessor(PlayerData) = amount;
}
