using System.Numerics;
using Engine;

namespace Game;

/// <summary>A bar in the road that fills from the left.</summary>
public class RoadBar : SceneObject
{
    private const float Border = 0.09f;
    private static readonly Color ink = Color.Hex("#1B2140");

    private readonly LineView _fill;

    public RoadBar(float length, float width, Color color)
    {
        float end = length / 2;
        _fill = new LineView { From = new(-end, 0, -0.02f), To = new(end, 0, -0.02f), Width = width, Color = color, Core = Color.Lerp(color, Color.White, 0.35f) };
        Components =
        [
            new LineView { From = new(-end - Border, 0, 0), To = new(end + Border, 0, 0), Width = width + 2 * Border, Color = ink, Core = ink },
            _fill,
        ];
    }

    /// <summary>From 0 to 1.</summary>
    public float Fill
    {
        get => _fill.Fill;
        set => _fill.Fill = value;
    }
}
