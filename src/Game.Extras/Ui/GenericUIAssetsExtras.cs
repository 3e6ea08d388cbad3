/*
 * Looks up UI sprites by joining a fixed piece name with a colour, and picks a text colour for
 * purchase amounts. The sprite getters end in Piece, and some first reject colours that their
 * sprite doesn't support, so callers must handle null.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Extras;

/// <summary>More of <see cref="GenericUIAssets"/>: sprites by colour. Null for a colour that a sprite does not come in.</summary>
public static class GenericUIAssetsExtras
{
    extension(GenericUIAssets)
    {
        public static Sprite? GetButtonSprite(UIColor color) => Piece("button", color);

        /// <summary>Background for levels and other short values.</summary>
        public static Sprite? GetSwitchSprite(UIColor color) => Piece("tag", color);

        public static Sprite? GetTransparentContainerSprite(UIColor color) => Piece("frame", color);

        public static Sprite? GetDiscountBadgeSprite(UIColor color) => color is UIColor.Orange or UIColor.Red ? Piece("burst", color) : null;

        public static Sprite? GetShopBundleBackgroundSprite(UIColor color) =>
            color is UIColor.Red or UIColor.Orange or UIColor.Green or UIColor.Blue ? Piece("card", color) : null;

        // Uses the same card piece as the shop bundle background, but refuses red, which the
        // bundle accepts.
        public static Sprite? GetContainerBackgroundSprite(UIColor color) => color == UIColor.Red ? null : Piece("card", color);

        public static Color GetIAPAmountTextColor(UIColor color) => color switch
        {
            UIColor.Green => Kit.Lime,
            UIColor.Orange => Kit.Gold,
            _ => Color.White,
        };
    }

    /// <summary>
    /// Unset names no colour, so it gives null without a lookup.
    /// </summary>
    private static Sprite? Piece(string name, UIColor color) => color == UIColor.Unset ? null : Kit.ColoredSprite(name, color);
}
