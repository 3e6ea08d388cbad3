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

    /// <summary>The part of a viewport that a canvas rectangle covers.</summary>
    public static Rect FromCanvas(Rect clip, in Matrix4x4 matrix, Rect viewport)
    {
        var min = Vector4.Transform(new Vector3(clip.X, clip.Y, 0), matrix);
        var max = Vector4.Transform(new Vector3(clip.Right, clip.Top, 0), matrix);
        var half = viewport.Size / 2;
        var rect = Rect.FromMinMax(
            viewport.Center + Vector2.Clamp(new(min.X, min.Y), -Vector2.One, Vector2.One) * half,
            viewport.Center + Vector2.Clamp(new(max.X, max.Y), -Vector2.One, Vector2.One) * half);
        return Round(rect);
    }

    public static void SetScissor(GL gl, Rect rect)
    {
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor((int)rect.X, (int)rect.Y, (uint)rect.Width, (uint)rect.Height);
    }
}
