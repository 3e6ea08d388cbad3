using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>How much of a view's fog covers a model's vertices.</summary>
internal readonly struct Fog
{
    private readonly Vector4 _perPosition;
    private readonly float _perMetre, _start, _min, _max, _strength;

    private Fog(in RenderView view, Vector4 perPosition, float perMetre, float start, float min, float max, float strength)
    {
        Color = new(view.FogColor.R, view.FogColor.G, view.FogColor.B, 1);
        (_perPosition, _perMetre, _start, _min, _max, _strength) = (perPosition, perMetre, start + perPosition.W, min, max, strength);
    }

    public Vector4 Color { get; init; }

    public static Fog ByDistance(in RenderView view)
    {
        float perMetre = 1 / MathF.Max(0.001f, view.FogEnd - view.FogStart);
        return new(view, default, perMetre, -view.FogStart * perMetre, 0, StrengthOf(view), 1);
    }

    /// <param name="toHeight">From a point of the model to its height in the world.</param>
    public static Fog ByHeight(in RenderView view, Vector4 toHeight) =>
        new(view, toHeight * -ModelShader.BackdropFogPerMetre, 0, ModelShader.BackdropGroundFog, ModelShader.BackdropMinFog, 1, StrengthOf(view));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float AmountAt(Vector3 position, float distance) =>
        Math.Clamp(Vector3.Dot(position, _perPosition.AsVector3()) + distance * _perMetre + _start, _min, _max) * _strength;

    private static float StrengthOf(in RenderView view) => view.FogEnd > view.FogStart ? view.FogColor.A : 0;
}
