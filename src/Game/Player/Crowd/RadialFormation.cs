using System.Numerics;

namespace Game.Player;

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
