using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Helpers for rectangles of whole pixels, with the origin at the bottom left.</summary>
internal static class PixelRects
{
    /// <summary>Rounds the edges, not the size, so that adjacent rectangles neither overlap nor leave a gap.</summary>
    public static Rect Round(Rect rect)
    {
        float left = MathF.Round(rect.X);
        float bottom = MathF.Round(rect.Y);
        return new(left, bottom, MathF.Round(rect.Right) - left, MathF.Round(rect.Top) - bottom);
    }

    /// <summary>Scales a normalised viewport to a window or render target.</summary>
    public static Rect Scale(Rect viewport, Vector2 size) =>
        Round(new(viewport.X * size.X, viewport.Y * size.Y, viewport.Width * size.X, viewport.Height * size.Y));

    public static void SetScissor(GL gl, Rect rect)
    {
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor((int)rect.X, (int)rect.Y, (uint)rect.Width, (uint)rect.Height);
    }
}
