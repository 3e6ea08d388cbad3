using System.Numerics;

namespace Engine;

/// <summary>A fading ribbon behind a moving object.</summary>
public sealed class TrailView : WorldView
{
    private const int MaxPoints = 16;

    private readonly Vector3[] _points = new Vector3[MaxPoints];
    private readonly double[] _times = new double[MaxPoints];
    private int _newest, _count;

    /// <summary>Lifetime of a trail point.</summary>
    public float Seconds { get; set; } = 0.2f;

    /// <summary>Width in metres at the head; the trail tapers to a point.</summary>
    public float Width { get; set; } = 0.1f;

    public Color Color { get; set; } = Color.White;

    /// <summary>Removes the trail. Call this after teleporting the object.</summary>
    public void Clear() => _count = 0;

    internal override void OnActiveChanged()
    {
        base.OnActiveChanged();
        Clear();
    }

    internal override void Draw(WorldRenderer renderer)
    {
        double now = Host!.Clock.GameTime;
        var head = Object.WorldPosition;
        AddPoint(head, now);
        if (!renderer.Frustum.Intersects(head, Vector3.Distance(head, _points[Oldest()]) + Width))
        {
            return;
        }

        var from = new RibbonEnd(head, renderer.Perpendicular(head - _points[IndexBefore(_newest, 1)], head) * (Width / 2), Color.Packed);
        for (int i = _count > 1 && _points[_newest] == head ? 1 : 0; i < _count; i++)
        {
            int index = IndexBefore(_newest, i);
            float lifeLeft = 1 - (float)((now - _times[index]) / Seconds);
            if (lifeLeft <= 0)
            {
                _count = i;
                break;
            }

            var point = _points[index];
            var side = renderer.Perpendicular(from.Center - point, point) * (Width / 2) * lifeLeft;
            var to = new RibbonEnd(point, side, Color.Fade(lifeLeft).Packed);
            renderer.AddRibbon(from, to);
            from = to;
        }
    }

    /// <summary>Samples at fixed intervals, so that the points span the trail's lifetime at any frame rate.</summary>
    private void AddPoint(Vector3 head, double now)
    {
        if (_count > 0 && now - _times[_newest] < Seconds / (MaxPoints - 2))
        {
            return;
        }

        _newest = (_newest + 1) % MaxPoints;
        (_points[_newest], _times[_newest]) = (head, now);
        _count = Math.Min(_count + 1, MaxPoints);
    }

    private int Oldest() => IndexBefore(_newest, Math.Max(_count - 1, 0));

    private static int IndexBefore(int index, int steps) => (index - steps + MaxPoints) % MaxPoints;
}
