/*
 * Keeps the transformed corners of a canvas's elements in one buffer and turns them into draw
 * commands. Mark queues changed elements, and Draw first calls Refresh, which rewrites their slots
 * or, once IsStale is set, rebuilds everything. Rebuild walks the tree parents first, giving each
 * element with corners a slot and merging neighbours into runs. The build number ties an element's
 * slot index to the rebuild that assigned it, so indices from earlier builds are ignored.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// The retained vertex buffer of one canvas. Elements that move, fade or repaint are updated in place;
/// the mesh is rebuilt only when the set of drawn elements changes or an element outgrows its slot.
/// </summary>
internal sealed class Sheet(Canvas canvas)
{
    private readonly Corners vertices = new();
    private readonly List<Slot> slots = [];
    private readonly List<Run> ranges = [];
    private readonly List<Element> dirtyElements = [];
    private Look scratch = new();
    private int build;

    public bool IsStale { get; set; } = true;

    /// <summary>Queues an in-place update after an element's transform, alpha or geometry changed.</summary>
    public void Mark(Element element)
    {
        // A pending rebuild covers the change anyway. An element without a slot matters only if
        // its look is stale, since it may now have something to draw.
        if (!IsStale && !element.IsSheetWaiting && element.SheetBuild == build && (element.SheetSlot >= 0 || element.IsLookStale))
        {
            element.IsSheetWaiting = true;
            dirtyElements.Add(element);
        }
    }

    public void Draw(Frame frame)
    {
        Refresh();
        foreach (var range in ranges)
        {
            // Clip areas are worked out at each draw, so a moving clipper needs no rebuild.
            // Canvases in the world are drawn unclipped.
            var clip = range.Clipper == null || canvas.InWorld ? Area.Everything : ClipAreaOf(range.Clipper);
            if (clip.Width > 0 && clip.Height > 0)
            {
                frame.Commands.Add() = new DrawCommand
                {
                    Step = DrawStep.Rectangles,
                    Picture = range.Picture,
                    Corners = vertices,
                    First = range.First,
                    Count = range.Count,
                    Clip = clip,
                };
            }
        }
    }

    private void Refresh()
    {
        // Ends as soon as a repaint demands a rebuild. Counting by index tolerates elements that
        // are queued while others paint.
        for (int i = 0; i < dirtyElements.Count && !IsStale; i++)
        {
            var element = dirtyElements[i];
            if (element.Sheet == this && element.SheetBuild == build && (!element.IsLookStale || Repaint(element)))
            {
                Write(element);
            }
        }

        foreach (var element in dirtyElements)
        {
            // An element that has moved to another sheet keeps its flag, because that sheet may
            // have it queued.
            element.IsSheetWaiting &= element.Sheet != this;
        }

        dirtyElements.Clear();
        if (IsStale)
        {
            Rebuild();
        }
    }

    private void Rebuild()
    {
        build++;
        vertices.Clear();
        slots.Clear();
        ranges.Clear();
        // Cleared before the walk, so that Mark accepts an element already visited that changes
        // while a later one paints.
        IsStale = false;
        Visit(canvas, null);
        IsStale = false;
    }

    private void Visit(Element element, Element? clipper)
    {
        if (!element.ActiveInScene || !element.Visible)
        {
            return;
        }

        // The clipper applies to the element itself; an element that clips affects only its
        // descendants.
        clipper = element.IgnoresClip ? null : clipper;
        if (element.IsLookStale || (element.Painted != null && element.Painted.Size != element.ActualSize))
        {
            Paint(element);
        }

        (element.Sheet, element.SheetBuild, element.SheetSlot, element.IsSheetWaiting) = (this, build, -1, false);
        if (element.Painted is { Corners.Count: > 0 } geometry)
        {
            element.SheetSlot = slots.Count;
            geometry.Reserve();
            // A single part gets its whole capacity, leaving room to grow in place. Several parts
            // are packed exactly, because their runs must follow each other without gaps. The slot
            // and runs take their start from the vertex count, so they must be recorded before the
            // corners are added.
            slots.Add(new(vertices.Count, geometry.Parts.Count > 1 ? geometry.Corners.Count : geometry.Capacity, geometry.Parts[0].Picture));
            AddRanges(geometry, clipper);
            vertices.Add(slots[^1].Count);
            Write(element);
        }

        if (element.Clips)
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

    private void AddRanges(Look geometry, Element? clipper)
    {
        int first = vertices.Count;
        for (int i = 0; i < geometry.Parts.Count; i++)
        {
            var segment = geometry.Parts[i];
            segment.Corners = geometry.Parts.Count > 1 ? segment.Corners : geometry.Capacity;
            // Slots are contiguous, so a run can be extended by its count alone: 16 corners
            // followed by 8 with the same picture and clipper become one run of 24. Only the last
            // run is tried, which preserves the drawing order.
            if (ranges.Count > 0 && ranges[^1] is var last && last.Picture == segment.Picture && last.Clipper == clipper)
            {
                ranges[^1] = last with { Count = last.Count + segment.Corners };
            }
            else
            {
                ranges.Add(new(segment.Picture, clipper, first, segment.Corners));
            }

            first += segment.Corners;
        }
    }

    /// <summary>Returns false if the new geometry doesn't fit its slot, which forces a rebuild.</summary>
    private bool Repaint(Element element)
    {
        var oldTexture = element.SheetSlot >= 0 ? slots[element.SheetSlot].Picture : null;
        Paint(element);
        if (element.Painted is { } geometry)
        {
            bool hasSameTexture = geometry.Parts.Count == 0 || geometry.Parts[0].Picture == oldTexture;
            // Without an old picture, any part needs a new slot. Otherwise the corners must fit
            // and the first picture must match, as the runs keep the old one. An empty look keeps
            // its slot, which Write then blanks.
            IsStale |= oldTexture == null ? geometry.Parts.Count > 0 : !geometry.Fits || !hasSameTexture;
        }

        return !IsStale;
    }

    private void Paint(Element element)
    {
        // Reset before painting, so that a request made during the paint isn't lost.
        element.IsLookStale = false;
        var geometry = element.Painted ?? scratch;
        geometry.Clear();
        geometry.Size = element.ActualSize;
        try
        {
            element.CallPaint(geometry);
        }
        catch (Exception exception)
        {
            // Half-finished geometry is dropped and the error reported, so one failing element
            // doesn't stop the others.
            geometry.Clear();
            element.Host!.Report(exception);
        }

        if (geometry == scratch && scratch.Corners.Count > 0)
        {
            // Most elements draw nothing, so only those that produce quads get their own buffer.
            (element.Painted, scratch) = (scratch, new Look());
        }
    }

    private void Write(Element element)
    {
        if (element.SheetSlot < 0)
        {
            return;
        }

        ref readonly var world = ref element.World;
        var slot = slots[element.SheetSlot];
        var target = vertices.Change(slot.First, slot.Count);
        float alpha = element.ActualAlpha;
        // The x and y axes are parallel or zero, as with a scale of 0, so the element has no area.
        bool isDegenerate = Vector3.Cross(new(world.M11, world.M12, world.M13), new(world.M21, world.M22, world.M23)) == Vector3.Zero;
        // Written as a negated comparison so that NaN counts as off screen too.
        bool isFarOffScreen = !(MathF.Abs(world.M41) < 1e6f && MathF.Abs(world.M42) < 1e6f);
        if (alpha <= 0 || isFarOffScreen || isDegenerate)
        {
            target.Clear();
            return;
        }

        // An alpha of 0.5 gives 128, and Fade then turns 0xFFFFFFFF into 0x7F7F7F7F. At 256 the
        // colour is used unchanged.
        uint alpha256 = (uint)(MathF.Min(alpha, 1) * 256 + 0.5f);
        var source = element.Painted!.Corners.Items;
        for (int i = 0; i < source.Length; i++)
        {
            ref readonly var vertex = ref source[i];
            target[i] = new(
                Vector3.Transform(vertex.Position, world), vertex.Place,
                alpha256 == 256 ? vertex.Color : Fade(vertex.Color, alpha256), vertex.Limit, vertex.Softness);
        }

        // Blanks the spare room, where corners of an earlier, larger look may remain.
        target[source.Length..].Clear();
    }

    /// <summary>Scales all four channels of a premultiplied colour by alpha256 / 256.</summary>
    private static uint Fade(uint color, uint alpha256) =>
        ((color & 0xFF00FF) * alpha256 >> 8 & 0xFF00FF) | ((color >> 8 & 0xFF00FF) * alpha256 & 0xFF00FF00);

    private static Area ClipAreaOf(Element clipper)
    {
        // The clip is the upright box around the four corners, so a rotated clipper lets through
        // more than its own shape.
        var min = clipper.Corner(0);
        var max = min;
        for (int i = 1; i < 4; i++)
        {
            var corner = clipper.Corner(i);
            (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
        }

        var area = Area.Between(min, max);
        for (SceneObject? ancestor = clipper; ancestor is Element { IgnoresClip: false } && ancestor.Parent is Element parent; ancestor = parent)
        {
            if (parent.Clips)
            {
                // The recursion brings in the clippers further up. The climb ends at an element
                // that ignores clipping or has no element as parent.
                return area.Within(ClipAreaOf(parent));
            }
        }

        return area;
    }

    private readonly record struct Slot(int First, int Count, Picture Picture);

    private readonly record struct Run(Picture Picture, Element? Clipper, int First, int Count);
}
