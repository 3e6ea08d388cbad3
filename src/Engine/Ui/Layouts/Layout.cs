using System.Numerics;

namespace Engine;

/// <summary>
/// Arranges an element's children, at most once per frame and only after a change. Widths are resolved before heights,
/// which may depend on them.
/// </summary>
public abstract class Layout
{
    /// <summary>The active children that take part in the layout, in order.</summary>
    protected readonly List<Element> Items = [];

    internal readonly SizeRequest[] SizeRequests = new SizeRequest[2];

    private Element? _owner;
    private int _suspendCount;

    /// <summary>Left, top, right, bottom.</summary>
    public Vector4 Padding { get; set => Set(ref field, value); }

    /// <summary>The alignment of the children within leftover space.</summary>
    public Anchor Align { get; set => Set(ref field, value); } = Anchor.TopLeft;

    public Element Owner => _owner ?? throw new InvalidOperationException("This layout is not attached to an element.");

    /// <summary>True while a child is lifted: the layout leaves the children where they are.</summary>
    internal bool IsSuspended => _suspendCount > 0;

    /// <summary>Arranges the children immediately, for code that needs their positions before the end of the frame.</summary>
    public void RebuildNow() => Host.Current.Ui.Layouts.Rebuild(Owner);

    /// <summary>Reports the layout's size request along an axis (0: width, 1: height) by calling <see cref="SetSizeRequest"/>.</summary>
    protected virtual void Measure(int axis) { }

    /// <summary>Positions and sizes every item along an axis by calling <see cref="PlaceItem"/>.</summary>
    protected virtual void Arrange(int axis) { }

    protected void SetSizeRequest(int axis, float min, float preferred, float flexible = 0) => SizeRequests[axis] = new(min, preferred, flexible);

    protected static SizeRequest GetSizeRequest(Element item, int axis) => item.GetSizeRequest(axis);

    /// <summary>Sets an item's offset and size along an axis, measured from the left or top edge.</summary>
    protected void PlaceItem(Element item, int axis, float from, float size)
    {
        var layouts = Host.Current.Ui.Layouts;
        bool wasArranging = layouts.IsArranging;
        layouts.IsArranging = true;
        item.SetLayoutSlot(axis, from, size);
        layouts.IsArranging = wasArranging;
    }

    /// <summary>The owner's size along an axis, minus the padding.</summary>
    protected float InnerSize(int axis) => Owner.ActualSize[axis] - PaddingAlong(axis);

    protected float PaddingAlong(int axis) => axis == 0 ? Padding.X + Padding.Z : Padding.Y + Padding.W;

    /// <summary>The offset at which content of the given length starts, after padding and alignment.</summary>
    protected float AlignedStart(int axis, float length) => axis == 0
        ? Padding.X + (InnerSize(0) - length) * Align.Pivot.X
        : Padding.Y + (InnerSize(1) - length) * (1 - Align.Pivot.Y);

    /// <summary>Sets a field and invalidates the layout if the value changed.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            _owner?.InvalidateLayout();
        }
    }

    internal void AttachTo(Element element) => _owner = element;

    internal void CallMeasure(int axis) => Measure(axis);

    internal void CallArrange(int axis) => Arrange(axis);

    internal List<Element> CollectItems()
    {
        Items.Clear();
        foreach (var child in Owner.Children)
        {
            if (child is Element { Active: true } item)
            {
                Items.Add(item);
            }
        }

        return Items;
    }

    internal List<Element> CollectedItems => Items;

    /// <summary>Suspends or resumes the layout. Calls nest.</summary>
    internal void SetSuspended(bool on)
    {
        _suspendCount += on ? 1 : -1;
        _owner?.InvalidateLayout();
    }
}
