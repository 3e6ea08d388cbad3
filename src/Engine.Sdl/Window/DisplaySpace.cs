using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Where a display has room for a window. Positions and sizes are in the display's own units, which a system may enlarge itself.</summary>
/// <param name="Height">With the desktop's panels.</param>
/// <param name="UsableTop">Below the panels at the top.</param>
/// <param name="UsableSize">Without the panels, if the system tells their size: Wayland doesn't.</param>
/// <param name="Scale">How much larger than usual the player wants everything.</param>
internal readonly record struct DisplaySpace(float Height, float UsableTop, Vector2 UsableSize, float Scale)
{
    /// <summary>Room for the window's title bar, or for a panel.</summary>
    private float BarHeight => 40 * Scale;

    /// <returns>Null if the system doesn't tell.</returns>
    public static unsafe DisplaySpace? Read()
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect all, usable;
        return SDL_GetDisplayBounds(display, &all) && SDL_GetDisplayUsableBounds(display, &usable)
            ? new DisplaySpace(all.h, usable.y, new(usable.w, usable.h), SDL_GetDisplayContentScale(display))
            : null;
    }

    /// <summary>Enlarges a window with everything else, and reduces it until it fits with its title bar.</summary>
    public Vector2 Fit(Vector2 window)
    {
        float height = MathF.Min(UsableSize.Y, Height - BarHeight) - BarHeight;
        return window * MathF.Min(Scale, MathF.Min(UsableSize.X / window.X, height / window.Y));
    }

    /// <returns>The top of a window's content that puts the whole window in the middle.</returns>
    public float Center(float windowHeight) => UsableTop + (UsableSize.Y - windowHeight + BarHeight) / 2;
}
