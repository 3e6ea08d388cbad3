using System.Numerics;

namespace Engine;

/// <summary>A view's sky, which changes its colour from the horizon to the top.</summary>
internal readonly struct SkyGradient(in RenderView view)
{
    /// <summary>The horizon's height in normalised device coordinates.</summary>
    public float Horizon { get; } = HorizonOf(view.ViewProjection);

    /// <summary>Premultiplied.</summary>
    public Vector4 Bottom { get; } = Premultiply(view.SkyBottom);

    public Vector4 Top { get; } = Premultiply(view.SkyTop);

    /// <summary>False if only ground is visible.</summary>
    public bool IsVisible => Top != Bottom && Horizon < 1;

    public Vector4 ColorAt(float height) => IsVisible ? Vector4.Lerp(Bottom, Top, Math.Clamp((height - Horizon) / (1 - Horizon), 0, 1)) : Bottom;

    private static float HorizonOf(in Matrix4x4 matrix)
    {
        var ahead = Vector4.Transform(new Vector4(matrix.M14, 0, matrix.M34, 0), matrix);
        return ahead.W > 1e-6f ? MathF.Max(-1, ahead.Y / ahead.W) : -1;
    }

    private static Vector4 Premultiply(Color color) => new(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
}
