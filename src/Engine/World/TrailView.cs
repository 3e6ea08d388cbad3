using System.Numerics;

namespace Engine;

/// <summary>A fading ribbon behind a moving object.</summary>
public sealed class TrailView : WorldView
{
    private const int MaxPoints = 16;

    private readonly Vector3[] points = new Vector3[MaxPoints];
    private readonly double[] times = new double[MaxPoints];
    private int newest, count;

    /// <summary>Lifetime of a trail point.</summary>
    public float Seconds { get; set; } = 0.2f;

    /// <summary>Width in metres at the head; the trail tapers to a point.</summary>
    public float Width { get; set; } = 0.1f;

    public Color Color { get; set; } = Color.White;

    /// <summary>Use additive blending.</summary>
    public bool Adds { get; set; }

    /// <summary>Removes the trail. Call this after teleporting the object.</summary>
    public void Clear() => count = 0;

    internal override void ActivityChanged()
    {
        base.ActivityChanged();
        Clear();
    }

    internal override void Draw(WorldPainter renderer)
    {
        double now = Host!.Clock.Game;
        var head = Object.WorldPosition;
        AddPoint(head, now);
        if (!renderer.Sees(head, Vector3.Distance(head, points[Oldest()]) + Width))
        {
            return;
        }

        var from = head;
        var side = renderer.Across(head - points[IndexBefore(newest, 1)], head) * (Width / 2);
        var (fromSide, fromColor) = (side, Color.Packed);
        for (int i = count > 1 && points[newest] == head ? 1 : 0; i < count; i++)
        {
            int index = IndexBefore(newest, i);
            float lifeLeft = 1 - (float)((now - times[index]) / Seconds);
            if (lifeLeft <= 0)
            {
                count = i;
                break;
            }

            var to = points[index];
            side = renderer.Across(from - to, to) * (Width / 2);
            var (toSide, toColor) = (side * lifeLeft, Color.Fade(lifeLeft).Packed);
            renderer.AddBand(from, fromSide, fromColor, to, toSide, toColor, Adds);
            (from, fromSide, fromColor) = (to, toSide, toColor);
        }
    }

    /// <summary>Samples at fixed intervals, so that the points span the trail's lifetime at any frame rate.</summary>
    private void AddPoint(Vector3 head, double now)
    {
        if (count > 0 && now - times[newest] < Seconds / (MaxPoints - 2))
        {
            return;
        }

        newest = (newest + 1) % MaxPoints;
        (points[newest], times[newest]) = (head, now);
        count = Math.Min(count + 1, MaxPoints);
    }

    private int Oldest() => IndexBefore(newest, Math.Max(count - 1, 0));

    private static int IndexBefore(int index, int steps) => (index - steps + MaxPoints) % MaxPoints;
}
