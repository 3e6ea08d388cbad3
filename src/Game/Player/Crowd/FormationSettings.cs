using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Player;

/// <summary>The formations of warriors, champions and pets.</summary>
[Table]
public sealed class FormationSettings
{
    public RadialFormation Crowd = new();
    public AlternatingArcFormation Champions = new();
    public AlternatingArcFormation Pets = new();

    /// <summary>The crowd's radius when empty (X) and when every slot is filled (Y).</summary>
    public Vector2 FormationRadius = new(0.6f, 2.9f);

    /// <summary>At the level end, no champion and no pet stands further out.</summary>
    public float LevelEndMaxPositionX = 1.5f;

    public static FormationSettings Current => Tables.Get<FormationSettings>("player/formation");

    /// <summary>A battle has larger crowds than a road, and nothing to squeeze past.</summary>
    public static FormationSettings For(GameMode mode) => mode == GameMode.Battle ? Tables.Get<FormationSettings>("modes/battle_formation") : Current;
}

/// <summary>Places on concentric rings.</summary>
public sealed class RadialFormation
{
    public bool FillCenter;

    /// <summary>Total places over all rings.</summary>
    public int Amount = 10;

    /// <summary>Of the first ring.</summary>
    public float Radius = 1;

    /// <summary>Turns around the middle while a ring is filled. Several spread the first places over the whole ring.</summary>
    public float Rotations = 1;
    public int Rings = 1;
    public float RingOffset = 1;

    /// <summary>Angular offset of every second ring, in radians.</summary>
    public float NthOffset;

    /// <param name="extraRadius">Makes room for someone in the middle.</param>
    public List<Vector3> CalculatePositions(float extraRadius = 0)
    {
        var positions = new List<Vector3>();
        if (FillCenter)
        {
            positions.Add(Vector3.Zero);
        }

        for (int ring = 0; ring < Rings; ring++)
        {
            int perRing = Amount / Rings;
            float radius = Radius + extraRadius + ring * RingOffset;
            for (int i = 0; i < perRing; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * Rotations * i / perRing + (ring % 2 == 1 ? NthOffset : 0));
                positions.Add(radius * new Vector3(cos, 0, sin));
            }
        }

        return positions;
    }
}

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
