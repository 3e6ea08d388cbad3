using Game.Data;

namespace Game.Levels;

public static class KeyTypeUtils
{
    public static CurrencyType AsCurrencyType(this KeyType keyType) => keyType switch
    {
        KeyType.Common => CurrencyType.CommonKey,
        KeyType.Rare => CurrencyType.RareKey,
        _ => throw new ArgumentOutOfRangeException(nameof(keyType), keyType, null),
    };
}
