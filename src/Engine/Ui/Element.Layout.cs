using System.Numerics;

namespace Engine;

/// <summary>The element's size requests to its parent's layout, and the layout of its own children.</summary>
public partial class Element
{
    private Vector2 _explicitSize;
    private float? _naturalWidth, _naturalHeight;

    /// <summary>Arranges the children. If null, they are positioned by their anchors.</summary>
    public Layout? Layout
    {
        get;
        set
        {
            field = value;
            value?.AttachTo(this);
            InvalidateLayout();
        }
    }

    /// <summary>Controls the element's own size.</summary>
    public SizeFitter? Fitter
    {
        get;
        set
        {
            field = value;
            value?.AttachTo(this);
            InvalidateLayout();
        }
    }

    /// <summary>The element's weight when a layout distributes leftover space.</summary>
    public Vector2 FlexibleSize
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>True while the parent's layout controls this element's rectangle.</summary>
    internal bool IsDrivenByLayout => Active && Parent is Element { Layout.IsSuspended: false };

    /// <summary>True if the size doesn't depend on the content.</summary>
    internal bool HasFixedSize => Fitter is not ContentFitter && _explicitSize is { X: > 0, Y: > 0 };

    internal bool IsLayoutQueued { get; set; }

    internal bool IsSizeCheckQueued { get; set; }

    /// <summary>The intrinsic size of the content, such as a text or a sprite.</summary>
    /// <param name="width">The final width when measuring the height; null when measuring the width.</param>
    protected virtual Vector2 NaturalSize(float? width) => Vector2.Zero;

    /// <summary>Schedules a layout pass before the next frame is drawn.</summary>
    internal void InvalidateLayout()
    {
        if (ActiveInScene && (Layout != null || Fitter != null || IsDrivenByLayout))
        {
            Host!.Ui.Layouts.Enqueue(this);
        }
    }

    /// <summary>The size request along an axis. Valid once the descendants have been measured.</summary>
    internal SizeRequest GetSizeRequest(int axis)
    {
        float explicitLength = Fitter is ContentFitter fit && fit.ControlsAxis(axis) ? 0 : _explicitSize[axis];
        var request = new SizeRequest(explicitLength, explicitLength, FlexibleSize[axis]);
        if (explicitLength <= 0)
        {
            request = Layout is { IsSuspended: false } layout
                ? layout.SizeRequests[axis] with { Flexible = FlexibleSize[axis] }
                : request with { Preferred = MeasureNaturalSize(axis) };
        }

        return request with { Preferred = MathF.Max(request.Min, request.Preferred) };
    }

    /// <summary>Sets the offset and length along an axis, measured from the parent's left or top edge.</summary>
    internal void SetLayoutSlot(int axis, float from, float length)
    {
        float anchor = axis == 0 ? 0 : 1;
        var min = _anchorMin;
        var max = _anchorMax;
        var newPosition = _position;
        var newSize = _size;
        min[axis] = max[axis] = anchor;
        newPosition[axis] = axis == 0 ? from + length * _pivot.X : -from - length * (1 - _pivot.Y);
        newSize[axis] = length;
        Anchor = new(min, max, _pivot);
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

        var next = _size;
        next[axis] += change;
        if (isExplicit)
        {
            _explicitSize[axis] = next[axis];
        }

        Resize(next);
    }

    /// <summary>Schedules a layout pass if the natural size has changed since the last one.</summary>
    internal void CheckNaturalSize()
    {
        if (ActiveInScene && ((_naturalWidth is { } width && NaturalSize(null).X != width) ||
            (_naturalHeight is { } height && NaturalSize(ActualSize.X).Y != height)))
        {
            Host!.Ui.Layouts.Enqueue(this);
        }
    }

    private float MeasureNaturalSize(int axis)
    {
        if (axis == 0)
        {
            return (_naturalWidth = NaturalSize(null).X).Value;
        }

        return (_naturalHeight = NaturalSize(ActualSize.X).Y).Value;
    }

    private void UpdateLayoutAfterResize()
    {
        if (Fitter is AspectFitter aspect)
        {
            aspect.Apply();
        }

        if (Layout != null || Fitter != null || Parent is Element { Layout: not null })
        {
            InvalidateLayout();
        }
    }

    private void SetLayoutProperty(ref Vector2 field, Vector2 value)
    {
        if (field != value)
        {
            field = value;
            InvalidateLayout();
        }
    }
}
