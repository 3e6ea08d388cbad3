using Game.Core;

namespace Game.Data;

/// <summary>Maps each currency to its icon name.</summary>
[Engine.Table]
public sealed class CurrencySpriteNameDictionary : AssetDictionary<CurrencyType, string>
{
    public static CurrencySpriteNameDictionary Current => Engine.Tables.Get<CurrencySpriteNameDictionary>("currency_sprites");
}
