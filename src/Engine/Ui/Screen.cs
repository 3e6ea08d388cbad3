using System.Numerics;

namespace Engine;

/// <summary>The screen in canvas units: 1080 wide, 1920 to 2400 high, y up from the bottom left.</summary>
public static class Screen
{
    public const float Width = 1080, LeastHeight = 1920, GreatestHeight = 2400;

    public static Vector2 Size => Host.Current.Screen.Size;

    /// <summary>Canvas units to an inch.</summary>
    public static float Dpi => Host.Current.Screen.Dpi;

    /// <summary>The part that no window edge or camera hole covers.</summary>
    public static Area SafeArea => new(0, 0, Size.X, Size.Y);

    /// <summary>The part of the window that shows the game, from 0 to 1, from the bottom left. Windows of other shapes have bars beside it.</summary>
    public static Area PartOfWindow => Host.Current.Screen.PartOfWindow;

    /// <summary>The place on the canvas of a pixel of the window, counted from its top left.</summary>
    public static Vector2 FromWindow(Vector2 pixel) => Host.Current.Screen.FromWindow(pixel);
}
