namespace Game;

/// <summary>A line of a price or of a reward.</summary>
public sealed class CurrencyModification
{
    public CurrencyType CurrencyType;
    public float Value;

    public CurrencyModification()
    {
    }

    public CurrencyModification(CurrencyType currencyType, float value) => (CurrencyType, Value) = (currencyType, value);
}
