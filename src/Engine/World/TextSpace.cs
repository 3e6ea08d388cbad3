using System.Numerics;

namespace Engine;

/// <summary>The places on the screen that texts of the world have taken in this frame, so that none covers another.</summary>
internal sealed class TextSpace
{
    private readonly List<Rect> _taken = new(capacity: 128);
    private Matrix4x4 _viewProjection;
    private Vector2 _size;

    /// <param name="size">The screen's, in canvas units.</param>
    public void Begin(in Matrix4x4 viewProjection, Vector2 size)
    {
        _taken.Clear();
        (_viewProjection, _size) = (viewProjection, size);
    }

    /// <summary>Only for points in front of the camera.</summary>
    public Vector2 Project(Vector3 world)
    {
        var clip = Vector4.Transform(world, _viewProjection);
        return (new Vector2(clip.X, clip.Y) / clip.W + Vector2.One) / 2 * _size;
    }

    /// <summary>Takes the area, unless a part of it is taken already.</summary>
    public bool TryTake(Rect area)
    {
        bool isFree = FindRise(area, limit: 0) != null;
        if (isFree)
        {
            Take(area);
        }

        return isFree;
    }

    public void Take(Rect area) => _taken.Add(area);

    /// <summary>How far an area must rise until nothing covers it, or null if that is further than the limit.</summary>
    public float? FindRise(Rect area, float limit)
    {
        float rise = 0;
        for (int i = 0; i < _taken.Count && rise <= limit; i++)
        {
            if (Overlap(area with { Y = area.Y + rise }, _taken[i]))
            {
                rise = _taken[i].Top - area.Y + 1;
                i = -1; // the new place may be taken by one that was no obstacle before
            }
        }

        return rise <= limit ? rise : null;
    }

    private static bool Overlap(Rect a, Rect b) => a.X < b.Right && b.X < a.Right && a.Y < b.Top && b.Y < a.Top;
}
