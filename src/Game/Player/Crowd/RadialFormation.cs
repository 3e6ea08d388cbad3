using System.Numerics;

namespace Game.Player;

/// <summary>Positions on concentric rings.</summary>
public sealed class RadialFormation : FormationBase
{
    public bool FillCenter;

    /// <summary>Total positions over all rings.</summary>
    public int Amount = 10;
    public float Radius = 1;
    public float RadiusGrowthMultiplier;

    /// <summary>Turns around the middle while a ring is filled. Several spread the first positions over the whole ring.</summary>
    public float Rotations = 1;
    public int Rings = 1;
    public float RingOffset = 1;

    /// <summary>Angular offset of every second ring, in radians.</summary>
    public float NthOffset;

    public override List<Vector3> CalculatePositions() => CalculatePositions(Radius);

    /// <param name="innerRadius">Of the first ring.</param>
    public List<Vector3> CalculatePositions(float innerRadius)
    {
        var positions = new List<Vector3>();
        if (FillCenter)
        {
            positions.Add(Vector3.Zero);
        }

        for (int ring = 0; ring < Rings; ring++)
        {
            int perRing = Amount / Rings;
            for (int i = 0; i < perRing; i++)
            {
                float angle = i * MathF.PI * (2 * Rotations) / perRing + (ring % 2 == 1 ? NthOffset : 0);
                float radius = ring * RingOffset + innerRadius + RadiusGrowthMultiplier * i;
                var position = new Vector3(radius * MathF.Cos(angle), 0, radius * MathF.Sin(angle));
                positions.Add(Spread * (position + GetNoise(position)));
            }
        }

        return positions;
    }
}
