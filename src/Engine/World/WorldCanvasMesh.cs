using System.Numerics;

namespace Engine;

/// <summary>The mesh of a canvas in the world, which fades in the fog and while it would cover a nearer one.</summary>
internal sealed class WorldCanvasMesh(Canvas canvas) : CanvasMesh(canvas, LabelVertices)
{
    /// <summary>Room for ten outlined letters with shadows, so that a number on the road can grow without allocating.</summary>
    private const int LabelVertices = 120;

    private const float FadeSeconds = 0.15f;

    /// <summary>
    /// On the screen, in canvas units. Smaller texts in the distance would only be specks, and their panels a jumble. A panel is about
    /// twice as high as its text.
    /// </summary>
    private const float MinTextHeight = 30, MinPanelHeight = 2 * MinTextHeight;

    /// <summary>How far a sign that nothing may hide moves towards the camera, as a share of its distance. It looks the same from there.</summary>
    private const float FrontShift = 0.74f;

    /// <summary>How far a prominent sign may rise above nearer ones that would cover it, as a share of its height.</summary>
    private const float MaxRise = 1.2f;

    private float _opacity = 1, _visibility = 1, _rise;

    /// <summary>Prepares the canvas for <see cref="DrawInto"/>, and fades it in or out for <see cref="Canvas.YieldsToNearer"/>.</summary>
    /// <param name="visibility">What the fog leaves: 0 to 1.</param>
    public void Arrange(TextSpace texts, bool isInFront, float visibility)
    {
        _visibility = visibility;
        bool isNew = !IsBuilt;
        Refresh();
        if (Canvas.YieldsToNearer && isInFront && GetScreenArea(texts) is { } drawn)
        {
            var area = Canvas.HasBackground ? GetBackground(texts) : drawn;
            float? rise = area.Height < (Canvas.HasBackground ? MinPanelHeight : MinTextHeight) ? null : TakePlace(texts, area, drawn);
            float step = isNew ? 1 : Canvas.Host!.Clock.Delta / FadeSeconds;
            float target = rise / area.Height ?? _rise;
            _rise = _opacity == 0 ? target : Math.Clamp(target, _rise - step, _rise + step);
            _opacity = Math.Clamp(_opacity + (rise == null ? -step : step), 0, 1);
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

        var rise = Vector3.TransformNormal(new(0, _rise * Canvas.ActualSize.Y, 0), Canvas.WorldMatrix);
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

            for (int i = 0; _rise > 0 && i < target.Length; i++)
            {
                target[i].Position += rise;
            }

            for (int i = 0; Canvas.IsInFront && i < target.Length; i++)
            {
                target[i].Position = Vector3.Lerp(target[i].Position, camera, FrontShift);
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

    /// <param name="area">The panel that the text stands on, or the text itself.</param>
    /// <param name="drawn">A frame may stick out of the panel, and a note below.</param>
    /// <returns>How far the canvas must rise to be in nobody's way, or null if there is no place for it.</returns>
    private float? TakePlace(TextSpace texts, Rect area, Rect drawn)
    {
        float overlap = area.Height * GetAllowedOverlap();
        var inner = new Rect(area.X + overlap, area.Y + overlap, area.Width - 2 * overlap, area.Height - 2 * overlap);
        float? rise = texts.FindRise(inner, Canvas.IsProminent ? MaxRise * area.Height : 0);
        if (rise is { } up)
        {
            float bottom = MathF.Min(area.Y, drawn.Y);
            var taken = Canvas.HasBackground ? area with { Y = bottom, Height = MathF.Max(area.Top, drawn.Top) - bottom } : inner;
            texts.Take(taken with { Y = taken.Y + up });
        }

        return rise;
    }

    /// <summary>The part of the height that nearer canvases may cover. A prominent one rises instead.</summary>
    private float GetAllowedOverlap()
    {
        // Texts may touch. Almost half of a panel may be covered, because an empty one would puzzle more than a part of its text.
        float overlap = Canvas.IsProminent ? 0.1f : Canvas.HasBackground ? 0.4f : 0.25f;
        return _opacity > 0.5f ? overlap : overlap - 0.15f; // a hidden one returns only when there is more room, or it would flicker
    }

    private Rect GetBackground(TextSpace texts)
    {
        ref readonly var world = ref Canvas.WorldMatrix;
        var half = new Vector3(Canvas.ActualSize / 2, 0);
        return Rect.FromMinMax(texts.Project(Vector3.Transform(-half, world)), texts.Project(Vector3.Transform(half, world)));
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
