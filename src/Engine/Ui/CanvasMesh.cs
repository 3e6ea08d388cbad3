/*
 * Keeps the quads of a canvas in one vertex list and draws them as ranges that share a texture and
 * a clipper. MarkDirty queues changed elements, and Draw calls Refresh, which either rewrites
 * their slots or walks the whole tree again. Each rebuild raises the build number, and an
 * element's slot index counts only while its MeshBuild matches that number.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// The retained vertex buffer of one canvas. Elements that move, fade or repaint are updated in place;
/// the mesh is rebuilt only when the set of drawn elements changes or an element outgrows its slot.
/// </summary>
/// <param name="labelVertices">The room to reserve for each label.</param>
internal class CanvasMesh(Canvas canvas, int labelVertices = 0)
{
    private readonly VertexList _vertices = new(labelVertices * 3 / 2);
    private readonly List<Slot> _slots = [];
    private readonly List<DrawRange> _ranges = [];
    private readonly List<Element> _dirtyElements = new(capacity: 8);
    /// <summary>
    /// Shared by elements that have no geometry of their own; Paint hands it over to the first one
    /// that produces vertices.
    /// </summary>
    private ElementGeometry _scratch = new();
    private int _build;

    public Canvas Canvas => canvas;

    public bool NeedsRebuild { get; set; } = true;

    protected bool IsBuilt => _build > 0;

    protected ReadOnlySpan<Vertex> Vertices => _vertices.Items;

    protected List<DrawRange> Ranges => _ranges;

    /// <summary>Queues an in-place update after an element's transform, alpha or geometry changed.</summary>
    public void MarkDirty(Element element)
    {
        // A pending rebuild rewrites everything, so queuing would be wasted. An element from an
        // older build has no valid slot, and one without a slot matters only if repainting could
        // give it quads.
        if (!NeedsRebuild && !element.IsMeshUpdateQueued && element.MeshBuild == _build && (element.MeshSlot >= 0 || element.IsGeometryDirty))
        {
            element.IsMeshUpdateQueued = true;
            _dirtyElements.Add(element);
        }
    }

    public void Draw(Frame frame)
    {
        Refresh();
        foreach (var range in _ranges)
        {
            // Computed on each draw, so a moving clipper needs no change to the ranges.
            var clip = range.Clipper == null ? Rect.Infinite : ClipAreaOf(range.Clipper);
            if (clip.Width > 0 && clip.Height > 0)
            {
                frame.Commands.Add() = new DrawCommand
                {
                    Kind = DrawCommandKind.Quads,
                    Texture = range.Texture,
                    Vertices = _vertices,
                    First = range.First,
                    Count = range.Count,
                    ClipRect = clip,
                };
            }
        }
    }

    protected void Refresh()
    {
        // Stops as soon as a repaint asks for a rebuild, which makes the remaining updates
        // pointless.
        for (int i = 0; i < _dirtyElements.Count && !NeedsRebuild; i++)
        {
            var element = _dirtyElements[i];
            // The element may have joined another mesh since it was queued. Geometry that isn't
            // dirty is only transformed and faded again.
            if (element.CanvasMesh == this && element.MeshBuild == _build && (!element.IsGeometryDirty || Repaint(element)))
            {
                Write(element);
            }
        }

        foreach (var element in _dirtyElements)
        {
            // If another mesh has taken the element over, the flag belongs to that mesh's queue
            // and must stay as it is.
            element.IsMeshUpdateQueued &= element.CanvasMesh != this;
        }

        _dirtyElements.Clear();
        if (NeedsRebuild)
        {
            Rebuild();
        }
    }

    private void Rebuild()
    {
        _build++;
        _vertices.Clear();
        _slots.Clear();
        _ranges.Clear();
        // Reset before the walk, so that a request made while painting survives until the next
        // refresh.
        NeedsRebuild = false;
        Visit(canvas, null);
    }

    /// <summary>
    /// Goes depth first and adds a parent before its children, so that children are drawn over it.
    /// A hidden element hides its whole subtree.
    /// </summary>
    private void Visit(Element element, Element? clipper)
    {
        if (!element.ActiveInScene || !element.Visible)
        {
            return;
        }

        // Dropping the clipper here frees the descendants too, until one of them clips its own
        // children.
        clipper = element.IgnoresClip ? null : clipper;
        if (element.IsGeometryDirty || (element.Geometry != null && element.Geometry.Size != element.ActualSize))
        {
            Paint(element);
        }

        element.CanvasMesh = this;
        element.MeshBuild = _build;
        element.MeshSlot = -1;
        element.IsMeshUpdateQueued = false;
        if (element.Geometry is { Vertices.Count: > 0 } geometry)
        {
            element.MeshSlot = _slots.Count;
            geometry.Reserve();
            // A single segment gets the full capacity and can grow in place. Several segments get
            // their exact count, because their ranges lie back to back.
            _slots.Add(new(_vertices.Count, geometry.Segments.Count > 1 ? geometry.Vertices.Count : geometry.Capacity, geometry.Segments[0].Texture));
            // Must run before the slot's vertices are added, because it takes the current vertex
            // count as the start of the range.
            AddRanges(geometry, clipper);
            _vertices.Add(_slots[^1].Count);
            Write(element);
        }

        // Set only after the element's own ranges were added, so it clips its children but not
        // itself.
        if (element.ClipsChildren)
        {
            clipper = element;
        }

        foreach (var child in element.Children)
        {
            if (child is Element next)
            {
                Visit(next, clipper);
            }
        }
    }

    private void AddRanges(ElementGeometry geometry, Element? clipper)
    {
        int first = _vertices.Count;
        for (int i = 0; i < geometry.Segments.Count; i++)
        {
            var segment = geometry.Segments[i];
            segment.VertexCount = geometry.Segments.Count > 1 ? segment.VertexCount : geometry.Capacity;
            // Only the last range may grow, which keeps the drawing order. Slots are contiguous,
            // so 8 vertices followed by 4 with the same texture and clipper become one range of
            // 12.
            if (_ranges.Count > 0 && _ranges[^1] is var last && last.Texture == segment.Texture && last.Clipper == clipper)
            {
                _ranges[^1] = last with { Count = last.Count + segment.VertexCount };
            }
            else
            {
                _ranges.Add(new(segment.Texture, clipper, first, segment.VertexCount));
            }

            first += segment.VertexCount;
        }
    }

    /// <summary>Returns false if the new geometry doesn't fit its slot, which forces a rebuild.</summary>
    private bool Repaint(Element element)
    {
        var oldTexture = element.MeshSlot >= 0 ? _slots[element.MeshSlot].Texture : null;
        Paint(element);
        if (element.Geometry is { } geometry)
        {
            bool hasSameTexture = geometry.Segments.Count == 0 || geometry.Segments[0].Texture == oldTexture;
            // An element without a slot needs a rebuild once it draws anything. One with a slot
            // needs it when it outgrows the slot or changes its first texture, which is fixed in
            // the range. Geometry that became empty counts as having the same texture.
            NeedsRebuild |= oldTexture == null ? geometry.Segments.Count > 0 : !geometry.FitsInSlot || !hasSameTexture;
        }

        return !NeedsRebuild;
    }

    private void Paint(Element element)
    {
        // Cleared before painting, so that an element whose painting throws isn't retried on every
        // refresh because of this flag.
        element.IsGeometryDirty = false;
        var geometry = element.Geometry ?? _scratch;
        geometry.Clear();
        geometry.Size = element.ActualSize;
        geometry.Vertices.EnsureCapacity(element is Label ? labelVertices : 0);
        try
        {
            element.CallPaint(geometry);
        }
        catch (Exception exception)
        {
            // Drops half-painted quads; the error is reported and the rest of the canvas still
            // draws.
            geometry.Clear();
            element.Host!.ReportError(exception);
        }

        if (geometry == _scratch && _scratch.Vertices.Count > 0)
        {
            // Most elements draw nothing, so only those that produce quads get their own buffer.
            element.Geometry = _scratch;
            // The old buffer now belongs to the element, and reusing it would overwrite that
            // element's quads.
            _scratch = new ElementGeometry();
        }
    }

    private void Write(Element element)
    {
        if (element.MeshSlot < 0)
        {
            return;
        }

        ref readonly var world = ref element.WorldMatrix;
        var slot = _slots[element.MeshSlot];
        var target = _vertices.Edit(slot.First, slot.Count);
        float alpha = element.ActualAlpha;
        // The cross product of the X and Y axes is zero when the element is scaled to nothing or
        // squashed to a line.
        bool isDegenerate = Vector3.Cross(new(world.M11, world.M12, world.M13), new(world.M21, world.M22, world.M23)) == Vector3.Zero;
        // Written as a negated "less than" so that NaN positions, which fail every comparison,
        // count as off screen too.
        bool isFarOffScreen = !(MathF.Abs(world.M41) < 1e6f && MathF.Abs(world.M42) < 1e6f);
        if (alpha <= 0 || isFarOffScreen || isDegenerate)
        {
            // Keeps the slot but empties it, so the element can reappear without a rebuild.
            target.Clear();
            return;
        }

        // Rounds to 256ths: an alpha of 0.5 gives 128, which turns a channel of 255 into 127. Full
        // alpha gives 256 and skips the fade.
        uint alpha256 = (uint)(MathF.Min(alpha, 1) * 256 + 0.5f);
        var source = element.Geometry!.Vertices.Items;
        for (int i = 0; i < source.Length; i++)
        {
            ref readonly var vertex = ref source[i];
            target[i] = new(
                Vector3.Transform(vertex.Position, world), vertex.TexCoord,
                alpha256 == 256 ? vertex.Color : Fade(vertex.Color, alpha256), vertex.SdfThreshold, vertex.SdfGradient);
        }

        // The range covers the whole slot, so quads left over from longer content would still be
        // drawn.
        target[source.Length..].Clear();
    }

    /// <summary>Scales all four channels of a premultiplied colour by alpha256 / 256.</summary>
    protected static uint Fade(uint color, uint alpha256) =>
        ((color & 0xFF00FF) * alpha256 >> 8 & 0xFF00FF) | ((color >> 8 & 0xFF00FF) * alpha256 & 0xFF00FF00);

    /// <summary>
    /// Takes the bounding box of the four corners, so a rotated clipper clips to an upright
    /// rectangle. The recursion intersects it with each enclosing clipper.
    /// </summary>
    private static Rect ClipAreaOf(Element clipper)
    {
        var min = clipper.GetCorner(0);
        var max = min;
        for (int i = 1; i < 4; i++)
        {
            var corner = clipper.GetCorner(i);
            min = Vector2.Min(min, corner);
            max = Vector2.Max(max, corner);
        }

        var area = Rect.FromMinMax(min, max);
        // Stops at an element that ignores clipping, just as Visit drops the inherited clipper
        // there.
        for (SceneObject? ancestor = clipper; ancestor is Element { IgnoresClip: false } && ancestor.Parent is Element parent; ancestor = parent)
        {
            if (parent.ClipsChildren)
            {
                return area.Intersect(ClipAreaOf(parent));
            }
        }

        return area;
    }

    private readonly record struct Slot(int First, int Count, Texture Texture);

    protected readonly record struct DrawRange(Texture Texture, Element? Clipper, int First, int Count);
}
