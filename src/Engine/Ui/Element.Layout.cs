using System.Numerics;

namespace Engine;

/// <summary>The element's size requests to its parent's layout, and the layout of its own children.</summary>
public partial class Element
{
    private Vector2 explicitSize;
    private float? naturalWidth, naturalHeight;
    private bool inLayout = true;

    /// <summary>Arranges the children. If null, they are positioned by their anchors.</summary>
    public Layout? Layout
    {
        get;
        set
        {
            field = value;
            value?.BelongTo(this);
            MarkLayout();
        }
    }

    /// <summary>Controls the element's own size.</summary>
    public Fit? Fit
    {
        get;
        set
        {
            field = value;
            value?.BelongTo(this);
            MarkLayout();
        }
    }

    /// <summary>The minimum size in a layout. 0 uses the explicit size, if there is one.</summary>
    public Vector2 MinSize
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>The size in a layout if space allows. 0 uses the explicit size, or else the size of the content.</summary>
    public Vector2 PreferredSize
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>The element's weight when a layout distributes leftover space.</summary>
    public Vector2 FlexibleSize
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>If false, the parent's layout ignores this element.</summary>
    public bool InLayout
    {
        get => inLayout;
        set
        {
            if (inLayout != value)
            {
                inLayout = value;
                (Parent as Element)?.MarkLayout();
            }
        }
    }

    /// <summary>True while the parent's layout controls this element's rectangle.</summary>
    internal bool IsPlaced => inLayout && Active && Parent is Element { Layout.Works: true };

    /// <summary>True if the size doesn't depend on the content.</summary>
    internal bool HasFixedSize => Fit is not ContentFit { Active: true } && explicitSize is { X: > 0, Y: > 0 };

    internal bool IsLayoutWaiting { get; set; }

    internal bool IsNaturalSizeInDoubt { get; set; }

    /// <summary>The intrinsic size of the content, such as a text or a sprite.</summary>
    /// <param name="width">The final width when measuring the height; null when measuring the width.</param>
    protected virtual Vector2 NaturalSize(float? width) => Vector2.Zero;

    /// <summary>Schedules a layout pass before the next frame is drawn.</summary>
    internal void MarkLayout()
    {
        if (ActiveInScene && (Layout != null || Fit != null || IsPlaced))
        {
            Host!.Screen.Layouts.Mark(this);
        }
    }

    /// <summary>The size request along an axis. Valid once the descendants have been measured.</summary>
    internal Wish WishFor(int axis)
    {
        float explicitLength = Fit is ContentFit { Active: true } fit && fit.Sets(axis) ? 0 : explicitSize[axis];
        var request = new Wish(explicitLength, explicitLength, FlexibleSize[axis]);
        if (explicitLength <= 0)
        {
            request = Layout is { Works: true } layout
                ? layout.Wishes[axis] with { Flexible = FlexibleSize[axis] }
                : request with { Preferred = MeasureNaturalSize(axis) };
        }

        float minimum = MinSize[axis] > 0 ? MinSize[axis] : request.Min;
        float preferred = PreferredSize[axis] > 0 ? PreferredSize[axis] : request.Preferred;
        return new(minimum, MathF.Max(minimum, preferred), request.Flexible);
    }

    /// <summary>Sets the offset and length along an axis, measured from the parent's left or top edge.</summary>
    internal void PutAlong(int axis, float from, float length)
    {
        float anchor = axis == 0 ? 0 : 1;
        var (min, max, newPosition, newSize) = (anchorMin, anchorMax, position, size);
        min[axis] = max[axis] = anchor;
        newPosition[axis] = axis == 0 ? from + length * pivot.X : -from - length * (1 - pivot.Y);
        newSize[axis] = length;
        Pin = new(min, max, pivot);
        Position = newPosition;
        Resize(newSize);
    }

    /// <summary>Sets the final length along an axis, compensating for stretched anchors.</summary>
    internal void SetActualLength(int axis, float length, bool isExplicit = false)
    {
        float change = length - ActualSize[axis];
        if (MathF.Abs(change) < 0.001f)
        {
            return;
        }

        var next = size;
        next[axis] += change;
        if (isExplicit)
        {
            explicitSize[axis] = next[axis];
        }

        Resize(next);
    }

    /// <summary>Schedules a layout pass if the natural size has changed since the last one.</summary>
    internal void CheckNaturalSize()
    {
        if (ActiveInScene && ((naturalWidth is { } width && NaturalSize(null).X != width) ||
            (naturalHeight is { } height && NaturalSize(ActualSize.X).Y != height)))
        {
            Host!.Screen.Layouts.Mark(this);
        }
    }

    private float MeasureNaturalSize(int axis)
    {
        if (axis == 0)
        {
            return (naturalWidth = NaturalSize(null).X).Value;
        }

        return (naturalHeight = NaturalSize(ActualSize.X).Y).Value;
    }

    private void UpdateLayoutAfterResize()
    {
        if (Fit is AspectFit { Active: true } aspect)
        {
            aspect.Apply();
        }

        if (Layout != null || Fit != null || Parent is Element { Layout: not null })
        {
            MarkLayout();
        }
    }

    private void SetLayoutProperty(ref Vector2 field, Vector2 value)
    {
        if (field != value)
        {
            field = value;
            MarkLayout();
        }
    }
}
