namespace Game;

/// <summary>Where the player's section keeps an amount.</summary>
public delegate ref float AmountPlace(PlayerData playerData);

/// <summary>A currency with a field of its own.</summary>
public class FieldCurrency(PlayerData playerData, CurrencyType currencyType, NavigationState? feature, AmountPlace place)
    : Currency(playerData, currencyType, feature)
{
    public override float GetCurrency() => place(PlayerData);

    protected override void Store(float amount) => place(PlayerData) = amount;
}
