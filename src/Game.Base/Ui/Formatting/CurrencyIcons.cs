/*
 * Looks up a currency's sprite name in the currency manager and turns it into either a rich-text
 * tag or a sprite.
 */
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

public static class CurrencyIcons
{
    /// <summary>The rich-text tag of the currency's icon.</summary>
    public static string InlineIcon(this CurrencyType currency) => CurrencyManager.Instance.Currencies[currency].SpriteName.SpriteName();

    public static Sprite Icon(this CurrencyType currency) => Assets.Get<Sprite>(CurrencyManager.Instance.Currencies[currency].SpriteName);
}
