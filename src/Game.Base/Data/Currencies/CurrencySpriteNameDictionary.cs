using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>Maps each currency to its icon name.</summary>
[Table]
public sealed class CurrencySpriteNameDictionary : AssetDictionary<CurrencyType, string>
{
    public static CurrencySpriteNameDictionary Current => Tables.Get<CurrencySpriteNameDictionary>("currency_sprites");
}
