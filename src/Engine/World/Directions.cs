using System.Numerics;

namespace Engine;

/// <summary>Where a camera stands and how it is turned, for what turns to it.</summary>
internal readonly record struct Directions(Vector3 Eye, Vector3 Right, Vector3 Up, Vector3 Forward)
{
    /// <summary>On the screen everything is seen from far in front.</summary>
    public static readonly Directions Screen = new(new(0, 0, -1e6f), Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);

    public static Directions Of(in Eye eye) => new(
        eye.Position,
        Vector3.Transform(Vector3.UnitX, eye.Rotation),
        Vector3.Transform(Vector3.UnitY, eye.Rotation),
        Vector3.Transform(Vector3.UnitZ, eye.Rotation));

    /// <summary>The direction across a way, as it is seen.</summary>
    public Vector3 Across(Vector3 way, Vector3 at)
    {
        var across = Vector3.Cross(way, at - Eye);
        float length = across.Length();
        return length < 1e-6f ? Right : across / length;
    }
}
