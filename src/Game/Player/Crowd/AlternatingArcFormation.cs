using System.Numerics;
using Game.Core;

namespace Game.Player;

/// <summary>Positions along an arc, optionally ordered from the center outwards.</summary>
public sealed class AlternatingArcFormation : FormationBase
{
    public float Radius = 1;
    public bool AlternateFromCenter;
    public Vector3 DefaultOffset;

    /// <summary>Start and end angle in degrees.</summary>
    public Vector2 Range = new(0, 360);

    private float? _fixedRadius;

    /// <summary>Fixes the radius, which otherwise follows the size of the crowd.</summary>
    public void SetRadius(float radius) => _fixedRadius = radius;

    public override List<Vector3> CalculatePositions() => CalculatePositions(Count, Radius);

    public List<Vector3> CalculatePositions(int count, float radius) => [.. Enumerable.Range(0, count).Select(slot => GetPosition(slot, count, radius))];

    public Vector3 GetPosition(int slot, int count, float radius)
    {
        int index = AlternateFromCenter ? ListUtils.IndexFromMiddle(slot, count) : slot;
        float fraction = count == 1 ? 0.5f : index / (float)(count - 1);
        radius = _fixedRadius is { } size ? MathF.CopySign(size, radius) : radius; // the pets' arc is mirrored by a negative radius
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Range.X + fraction * (Range.Y - Range.X)));
        return DefaultOffset + new Vector3(radius * cos, 0, radius * sin);
    }
}
