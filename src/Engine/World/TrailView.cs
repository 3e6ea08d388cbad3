using System.Numerics;

namespace Engine;

/// <summary>A band that stays behind a moving thing for a while.</summary>
public sealed class TrailView : WorldView
{
    private const int MostPoints = 16;

    private readonly Vector3[] points = new Vector3[MostPoints];
    private readonly double[] times = new double[MostPoints];
    private int newest, count;

    /// <summary>How long it stays, in seconds.</summary>
    public float Seconds { get; set; } = 0.2f;

    /// <summary>In metres, at the thing; it ends in a point.</summary>
    public float Width { get; set; } = 0.1f;

    public Color Color { get; set; } = Color.White;

    /// <summary>It shines: its colour is added to what is behind.</summary>
    public bool Adds { get; set; }

    /// <summary>Forget where the thing was, after it was put elsewhere.</summary>
    public void Clear() => count = 0;

    internal override void ActivityChanged()
    {
        base.ActivityChanged();
        Clear();
    }

    internal override void Draw(WorldPainter painter)
    {
        double now = Host!.Clock.Game;
        var head = Object.WorldPosition;
        Remember(head, now);
        if (!painter.Sees(head, Vector3.Distance(head, points[Oldest()]) + Width))
        {
            return;
        }

        var from = head;
        var side = painter.Across(head - points[Before(newest, 1)], head) * (Width / 2);
        var (fromSide, fromColor) = (side, Color.Packed);
        for (int i = count > 1 && points[newest] == head ? 1 : 0; i < count; i++)
        {
            int index = Before(newest, i);
            float left = 1 - (float)((now - times[index]) / Seconds);
            if (left <= 0)
            {
                count = i;
                break;
            }

            var to = points[index];
            side = painter.Across(from - to, to) * (Width / 2);
            var (toSide, toColor) = (side * left, Color.Fade(left).Packed);
            painter.AddBand(from, fromSide, fromColor, to, toSide, toColor, Adds);
            (from, fromSide, fromColor) = (to, toSide, toColor);
        }
    }

    /// <summary>The points are spread over the trail's time, however many frames it lasts.</summary>
    private void Remember(Vector3 head, double now)
    {
        if (count > 0 && now - times[newest] < Seconds / (MostPoints - 2))
        {
            return;
        }

        newest = (newest + 1) % MostPoints;
        (points[newest], times[newest]) = (head, now);
        count = Math.Min(count + 1, MostPoints);
    }

    private int Oldest() => Before(newest, Math.Max(count - 1, 0));

    private static int Before(int index, int steps) => (index - steps + MostPoints) % MostPoints;
}
