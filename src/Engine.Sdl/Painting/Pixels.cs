using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Areas of whole pixels, counted from the bottom left.</summary>
internal static class Pixels
{
    /// <summary>Edges go to the nearest pixel, so that neighbours neither overlap nor part.</summary>
    public static Area Round(Area area)
    {
        float left = MathF.Round(area.X), bottom = MathF.Round(area.Y);
        return new(left, bottom, MathF.Round(area.Right) - left, MathF.Round(area.Top) - bottom);
    }

    /// <summary>Draw nothing outside.</summary>
    public static void Cut(GL gl, Area area)
    {
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor((int)area.X, (int)area.Y, (uint)area.Width, (uint)area.Height);
    }
}
