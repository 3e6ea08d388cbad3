using System.Numerics;

namespace Engine;

/// <summary>
/// All that one canvas shows, as corners that are kept. What moved, faded or changed its look is written again in its place;
/// the whole is put together anew only when other elements are shown, or other numbers of rectangles.
/// </summary>
internal sealed class Sheet(Canvas canvas)
{
    private readonly Corners corners = new();
    private readonly List<Slot> slots = [];
    private readonly List<Run> runs = [];
    private readonly List<Element> changed = [];
    private Look draft = new();
    private int build;

    public bool IsStale { get; set; } = true;

    /// <summary>Something of an element on it changed: its place, alpha or look.</summary>
    public void Mark(Element element)
    {
        if (!IsStale && !element.IsSheetWaiting && element.SheetBuild == build && (element.SheetSlot >= 0 || element.IsLookStale))
        {
            element.IsSheetWaiting = true;
            changed.Add(element);
        }
    }

    public void Draw(Frame frame)
    {
        Refresh();
        foreach (var run in runs)
        {
            var clip = run.Clipper == null || canvas.InWorld ? Area.Everything : AreaOf(run.Clipper);
            if (clip.Width > 0 && clip.Height > 0)
            {
                frame.Commands.Add() = new DrawCommand
                {
                    Step = DrawStep.Rectangles,
                    Picture = run.Picture,
                    Corners = corners,
                    First = run.First,
                    Count = run.Count,
                    Clip = clip,
                };
            }
        }
    }

    private void Refresh()
    {
        for (int i = 0; i < changed.Count && !IsStale; i++)
        {
            var element = changed[i];
            if (element.Sheet == this && element.SheetBuild == build && (!element.IsLookStale || Repaint(element)))
            {
                Write(element);
            }
        }

        foreach (var element in changed)
        {
            element.IsSheetWaiting &= element.Sheet != this;
        }

        changed.Clear();
        if (IsStale)
        {
            PutTogether();
        }
    }

    private void PutTogether()
    {
        build++;
        corners.Clear();
        slots.Clear();
        runs.Clear();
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

        clipper = element.IgnoresClip ? null : clipper;
        if (element.IsLookStale || (element.Painted != null && element.Painted.Size != element.ActualSize))
        {
            Paint(element);
        }

        (element.Sheet, element.SheetBuild, element.SheetSlot, element.IsSheetWaiting) = (this, build, -1, false);
        if (element.Painted is { Corners.Count: > 0 } look)
        {
            element.SheetSlot = slots.Count;
            look.Reserve();
            slots.Add(new(corners.Count, look.Parts.Count > 1 ? look.Corners.Count : look.Capacity, look.Parts[0].Picture));
            AddRuns(look, clipper);
            corners.Add(slots[^1].Count);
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

    private void AddRuns(Look look, Element? clipper)
    {
        int first = corners.Count;
        for (int i = 0; i < look.Parts.Count; i++)
        {
            var part = look.Parts[i];
            part.Corners = look.Parts.Count > 1 ? part.Corners : look.Capacity;
            if (runs.Count > 0 && runs[^1] is var last && last.Picture == part.Picture && last.Clipper == clipper)
            {
                runs[^1] = last with { Count = last.Count + part.Corners };
            }
            else
            {
                runs.Add(new(part.Picture, clipper, first, part.Corners));
            }

            first += part.Corners;
        }
    }

    /// <summary>False if it no longer fits into its place: then all is put together anew.</summary>
    private bool Repaint(Element element)
    {
        var before = element.SheetSlot >= 0 ? slots[element.SheetSlot].Picture : null;
        Paint(element);
        if (element.Painted is { } look)
        {
            bool isOnePicture = look.Parts.Count == 0 || look.Parts[0].Picture == before;
            IsStale |= before == null ? look.Parts.Count > 0 : !look.Fits || !isOnePicture;
        }

        return !IsStale;
    }

    private void Paint(Element element)
    {
        element.IsLookStale = false;
        var look = element.Painted ?? draft;
        look.Clear();
        look.Size = element.ActualSize;
        try
        {
            element.CallPaint(look);
        }
        catch (Exception problem)
        {
            look.Clear();
            element.Host!.Report(problem);
        }

        if (look == draft && draft.Corners.Count > 0)
        {
            // Most elements only hold others; the rest keep what they paint.
            (element.Painted, draft) = (draft, new Look());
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
        var target = corners.Change(slot.First, slot.Count);
        float alpha = element.ActualAlpha;
        bool isFlat = Vector3.Cross(new(world.M11, world.M12, world.M13), new(world.M21, world.M22, world.M23)) == Vector3.Zero;
        bool isFar = !(MathF.Abs(world.M41) < 1e6f && MathF.Abs(world.M42) < 1e6f);
        if (alpha <= 0 || isFar || isFlat)
        {
            target.Clear();
            return;
        }

        uint share = (uint)(MathF.Min(alpha, 1) * 256 + 0.5f);
        var source = element.Painted!.Corners.Items;
        for (int i = 0; i < source.Length; i++)
        {
            ref readonly var corner = ref source[i];
            target[i] = new(
                Vector3.Transform(corner.Position, world), corner.Place,
                share == 256 ? corner.Color : Fade(corner.Color, share), corner.Limit, corner.Softness);
        }

        target[source.Length..].Clear();
    }

    /// <summary>All four parts of a colour that is multiplied by its alpha already.</summary>
    private static uint Fade(uint color, uint share) =>
        ((color & 0xFF00FF) * share >> 8 & 0xFF00FF) | ((color >> 8 & 0xFF00FF) * share & 0xFF00FF00);

    private static Area AreaOf(Element clipper)
    {
        var low = clipper.Corner(0);
        var high = low;
        for (int i = 1; i < 4; i++)
        {
            var corner = clipper.Corner(i);
            (low, high) = (Vector2.Min(low, corner), Vector2.Max(high, corner));
        }

        var area = Area.Between(low, high);
        for (SceneObject? above = clipper; above is Element { IgnoresClip: false } && above.Parent is Element parent; above = parent)
        {
            if (parent.Clips)
            {
                return area.Within(AreaOf(parent));
            }
        }

        return area;
    }

    private readonly record struct Slot(int First, int Count, Picture Picture);

    private readonly record struct Run(Picture Picture, Element? Clipper, int First, int Count);
}
