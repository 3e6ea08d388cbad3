using System.Numerics;

namespace Engine;

/// <summary>The screen in canvas units: 1080 wide, 1920 to 2400 high, y up from the bottom left.</summary>
public static class Screen
{
    public const float Width = 1080, MinHeight = 1920, MaxHeight = 2400;

    public static Vector2 Size => Host.Current.Ui.Size;

    /// <summary>Canvas units per inch.</summary>
    public static float Dpi => Host.Current.Ui.Dpi;

    /// <summary>The area not covered by window edges or display cutouts.</summary>
    public static Rect SafeArea => new(0, 0, Size.X, Size.Y);

    /// <summary>The normalised part of the window that shows the game, from the bottom left. The rest is letterboxed.</summary>
    public static Rect Viewport => Host.Current.Ui.Viewport;

    /// <summary>Converts a window pixel (origin at the top left) to canvas units.</summary>
    public static Vector2 FromWindow(Vector2 pixel) => Host.Current.Ui.FromWindow(pixel);
}
