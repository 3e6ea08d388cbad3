using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Looks up shared UI sprites by colour. Returns null for a colour that a sprite does not come in.</summary>
public static class GenericUIAssets
{
    public static Sprite? GetButtonSprite(UIColor color) => Piece("button", color);

    /// <summary>Background for levels and other short values.</summary>
    public static Sprite? GetSwitchSprite(UIColor color) => Piece("tag", color);

    public static Sprite? GetTransparentContainerSprite(UIColor color) => Piece("frame", color);

    public static Sprite? GetDiscountBadgeSprite(UIColor color) => color is UIColor.Orange or UIColor.Red ? Piece("burst", color) : null;

    public static Sprite? GetShopBundleBackgroundSprite(UIColor color) =>
        color is UIColor.Red or UIColor.Orange or UIColor.Green or UIColor.Blue ? Piece("card", color) : null;

    public static Sprite? GetContainerBackgroundSprite(UIColor color) => color == UIColor.Red ? null : Piece("card", color);

    /// <summary>The arrow between two steps of a feature info dialog. Callers mirror the right-pointing arrow to point it left.</summary>
    public static Sprite GetFeatureInfoArrowSprite(FeatureInfoViewHorizontalPosition position) =>
        Assets.Get<Sprite>(position == FeatureInfoViewHorizontalPosition.Middle ? "step_arrow_down" : "step_arrow_right");

    public static Color GetIAPAmountTextColor(UIColor color) => color switch
    {
        UIColor.Green => Kit.Lime,
        UIColor.Orange => Kit.Gold,
        _ => Color.White,
    };

    private static Sprite? Piece(string name, UIColor color) => color == UIColor.Unset ? null : Kit.ColoredSprite(name, color);
}
