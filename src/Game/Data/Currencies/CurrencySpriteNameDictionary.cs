/*
 * Maps currency types to icon names, read through Current from the "currency_sprites" table.
 */
namespace Game;

/// <summary>The icon of each currency.</summary>
[Engine.Table]
public sealed class CurrencySpriteNameDictionary : AssetDictionary<CurrencyType, string>
{
    public static CurrencySpriteNameDictionary Current => Engine.Tables.Get<CurrencySpriteNameDictionary>("currency_sprites");
}
