namespace Game.Data;

/// <summary>One currency amount in a price or a reward.</summary>
public sealed class CurrencyModification
{
    public CurrencyType CurrencyType;
    public float Value;

    public CurrencyModification()
    {
    }

    public CurrencyModification(CurrencyType currencyType, float value) => (CurrencyType, Value) = (currencyType, value);
}
