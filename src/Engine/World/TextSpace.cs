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

    /// <returns>False if the screen's sides cut off more than a tenth of the area, and so perhaps a digit.</returns>
    public bool IsInSight(Rect area) => area.X > -area.Width / 10 && area.Right < _size.X + area.Width / 10;

    /// <summary>Takes the area, unless a part of it is taken already.</summary>
    public bool TryTake(Rect area)
    {
        foreach (var taken in _taken)
        {
            if (Overlap(area, taken))
            {
                return false;
            }
        }

        _taken.Add(area);
        return true;
    }

    private static bool Overlap(Rect a, Rect b) => a.X < b.Right && b.X < a.Right && a.Y < b.Top && b.Y < a.Top;
}
