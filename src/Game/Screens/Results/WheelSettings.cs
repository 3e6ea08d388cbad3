using Engine;

namespace Game.Screens;

/// <summary>The swing and the segments of the multiplier wheel. Angles are in degrees; negative ones point right.</summary>
[Table]
public sealed class WheelSettings
{
    public float MinAngle = 35, MaxAngle = -35;

    /// <summary>Seconds for a swing there and back.</summary>
    public float RotationDuration = 2;

    public List<MultiplierData> Segments = [];

    public static WheelSettings Current => Tables.Get<WheelSettings>("levels/end_wheel");

    /// <summary>The index of the first segment that contains the angle, or -1.</summary>
    public int FindSegment(float angle)
    {
        angle = angle > 180 ? angle - 360 : angle;
        for (int i = 0; i < Segments.Count; i++)
        {
            if (Segments[i].minAngle <= angle && angle <= Segments[i].maxAngle)
            {
                return i;
            }
        }

        return -1;
    }

    public sealed class MultiplierData
    {
        public float minAngle, maxAngle, multiplier;
    }
}
