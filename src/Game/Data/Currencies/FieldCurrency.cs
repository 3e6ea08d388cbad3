namespace Game;

/// <summary>Returns a reference to the <see cref="PlayerData"/> field that holds a balance.</summary>
public delegate ref float AmountPlace(PlayerData playerData);

/// <summary>A currency stored in its own <see cref="PlayerData"/> field.</summary>
public class FieldCurrency(PlayerData playerData, CurrencyType currencyType, NavigationState? feature, AmountPlace accessor)
    : Currency(playerData, currencyType, feature)
{
    public override float GetCurrency() => accessor(PlayerData);

    protected override void Store(float amount) => accessor(PlayerData) = amount;
}
