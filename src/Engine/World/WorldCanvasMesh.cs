using System.Numerics;

namespace Engine;

/// <summary>The mesh of a canvas in the world, which fades in the fog and while it would cover a nearer one.</summary>
internal sealed class WorldCanvasMesh(Canvas canvas) : CanvasMesh(canvas, LabelVertices)
{
    /// <summary>Room for fifteen outlined letters with shadows, so that a number on the road can grow without allocating.</summary>
    private const int LabelVertices = 180;

    private const float FadeSeconds = 0.15f;

    /// <summary>On the screen, in canvas units. Smaller texts in the distance would only be specks; larger ones appear gradually.</summary>
    private const float MinTextHeight = 38, FullTextHeight = 42;

    /// <summary>Metres towards the camera by which signs are moved, so that neither the crowd at a gate nor its shots cover them.</summary>
    private const float SignLift = 3;

    private float _opacity = 1, _visibility = 1;

    /// <summary>Prepares the canvas for <see cref="DrawInto"/>, and fades it in or out for <see cref="Canvas.YieldsToNearer"/>.</summary>
    /// <param name="visibility">What the fog leaves: 0 to 1.</param>
    public void Arrange(TextSpace texts, bool isInFront, float visibility)
    {
        _visibility = visibility;
        bool isNew = !IsBuilt;
        Refresh();
        if (Canvas.YieldsToNearer && isInFront && GetScreenArea(texts) is { } area)
        {
            bool isShown = area.Height >= MinTextHeight && TakePlace(texts, area);
            _visibility *= Math.Clamp((area.Height - MinTextHeight) / (FullTextHeight - MinTextHeight), 0, 1);
            float step = isNew ? 1 : Canvas.Host!.Clock.Delta / FadeSeconds;
            _opacity = Math.Clamp(_opacity + (isShown ? step : -step), 0, 1);
        }
    }

    /// <summary>Appends the canvas to vertices that all of them share, so that most need no draw call of their own.</summary>
    public void DrawInto(Frame frame, VertexList shared, Vector3 camera)
    {
        float opacity = _opacity * _visibility;
        if (opacity <= 0)
        {
            return;
        }

        float lift = Canvas.YieldsToNearer ? SignLift / MathF.Max(Vector3.Distance(Canvas.WorldPosition, camera), 2 * SignLift) : 0;
        foreach (var range in Ranges)
        {
            if (frame.Commands.Items is not [.., var last] || last.Vertices != shared || last.Texture != range.Texture)
            {
                frame.Commands.Add() = new() { Kind = DrawCommandKind.Quads, Texture = range.Texture, Vertices = shared, First = shared.Count, ClipRect = Rect.Infinite };
            }

            frame.Commands[frame.Commands.Count - 1].Count += range.Count;
            var target = shared.Add(range.Count);
            Vertices.Slice(range.First, range.Count).CopyTo(target);
            for (int i = 0; opacity < 1 && i < target.Length; i++)
            {
                target[i].Color = Fade(target[i].Color, (uint)(opacity * 256));
            }

            for (int i = 0; lift > 0 && i < target.Length; i++)
            {
                target[i].Position = Vector3.Lerp(target[i].Position, camera, lift); // looks the same, but is nearer
                target[i].SdfGradient /= 1 - lift;
            }
        }
    }

    /// <summary>Builds the mesh of a canvas that is not in sight yet, so that its buffers are allocated with the level and not in mid-run.</summary>
    public void Prepare()
    {
        if (!IsBuilt)
        {
            Refresh();
            _opacity = Canvas.YieldsToNearer ? 0 : 1; // fades in when it comes into sight
        }
    }

    /// <returns>False if a nearer text or the edge of the screen covers too much of this one.</returns>
    private bool TakePlace(TextSpace texts, Rect area)
    {
        float overlap = area.Height * (_opacity > 0.5f ? 0.25f : 0.1f); // texts may touch, but a hidden one returns only when there is more room, or it would flicker
        return texts.IsInSight(area) && texts.TryTake(new(area.X + overlap, area.Y + overlap, area.Width - 2 * overlap, area.Height - 2 * overlap));
    }

    /// <summary>Null if nothing is drawn.</summary>
    private Rect? GetScreenArea(TextSpace texts)
    {
        var (min, max) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        foreach (ref readonly var vertex in Vertices)
        {
            if (vertex.Color != 0)
            {
                var point = texts.Project(vertex.Position);
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            }
        }

        return min.X < max.X ? Rect.FromMinMax(min, max) : null;
    }
}
