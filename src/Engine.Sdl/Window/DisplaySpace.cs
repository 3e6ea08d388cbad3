using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Where a display has room for a window. Positions and sizes are in the display's own units, which a system may enlarge itself.</summary>
/// <param name="Bounds">With the desktop's panels.</param>
/// <param name="Usable">Without the panels, if the system tells their size: Wayland doesn't.</param>
/// <param name="Scale">How much larger than usual the player wants everything.</param>
internal readonly record struct DisplaySpace(SDL_Rect Bounds, SDL_Rect Usable, float Scale)
{
    /// <summary>Room for the window's title bar, or for a panel.</summary>
    private float BarHeight => 40 * Scale;

    /// <summary>X11 tells only one usable area for all displays together. It may lie entirely on another one.</summary>
    private SDL_Rect Space => Usable is { w: > 0, h: > 0 } ? Usable : Bounds;

    /// <returns>Null if the system doesn't tell.</returns>
    public static unsafe DisplaySpace? Read()
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect bounds, usable;
        return SDL_GetDisplayBounds(display, &bounds) && SDL_GetDisplayUsableBounds(display, &usable)
            ? new DisplaySpace(bounds, usable, SDL_GetDisplayContentScale(display))
            : null;
    }

    /// <summary>Enlarges a window with everything else, and reduces it until it fits with its title bar.</summary>
    public Vector2 Fit(Vector2 window)
    {
        float height = MathF.Min(Space.h, Bounds.h - BarHeight) - BarHeight;
        return window * MathF.Min(Scale, MathF.Min(Space.w / window.X, height / window.Y));
    }

    /// <returns>The top of a window's content that puts the whole window in the middle.</returns>
    public float Center(float windowHeight) => Space.y + (Space.h - windowHeight + BarHeight) / 2;
}
