using System.Numerics;
using Game.Core;

namespace Game.Player;

/// <summary>Places on an arc around the crowd, taken from its middle outwards.</summary>
public sealed class AlternatingArcFormation
{
    public Vector3 DefaultOffset;

    /// <summary>Start and end angle in degrees; 90 is ahead of the crowd, 270 behind it.</summary>
    public Vector2 Range = new(0, 360);

    /// <summary>Replaces the radius, which follows the size of the crowd.</summary>
    public float? FixedRadius;

    public Vector3 GetPosition(int slot, int count, float radius)
    {
        float fraction = count == 1 ? 0.5f : ListUtils.IndexFromMiddle(slot, count) / (float)(count - 1);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(float.Lerp(Range.X, Range.Y, fraction)));
        return DefaultOffset + (FixedRadius ?? radius) * new Vector3(cos, 0, sin);
    }
}
