using System.Numerics;

namespace Engine;

/// <summary>
/// Places the children of an element: once a frame, and only if something changed. Widths come first, then heights,
/// which may depend on them. Switched off it leaves everything where it is.
/// </summary>
public abstract class Layout
{
    /// <summary>The children to place, in order: those that are switched on and take part.</summary>
    protected readonly List<Element> Items = [];

    internal readonly Wish[] Wishes = new Wish[2];

    private Element? owner;
    private int rests;

    public bool Active { get; set => Set(ref field, value); } = true;

    /// <summary>Room kept free inside: left, top, right, bottom.</summary>
    public Vector4 Padding { get; set => Set(ref field, value); }

    /// <summary>Where the children stand in room that is left over.</summary>
    public Pin Align { get; set => Set(ref field, value); } = Pin.TopLeft;

    public Element Owner => owner ?? throw new InvalidOperationException("This layout belongs to no element yet.");

    /// <summary>Switched on, and none of its children is lifted out.</summary>
    internal bool Works => Active && rests == 0;

    /// <summary>Place the children at once, where their places are needed before the frame's end.</summary>
    public void RebuildNow() => Host.Current.Screen.Layouts.Rebuild(Owner);

    /// <summary>Say what the whole wants along an axis (0: width, 1: height), with <see cref="Want"/>.</summary>
    protected virtual void Measure(int axis) { }

    /// <summary>Give every item its place and length along an axis, with <see cref="Put"/>.</summary>
    protected virtual void Place(int axis) { }

    protected void Want(int axis, float min, float preferred, float flexible = 0) => Wishes[axis] = new(min, preferred, flexible);

    /// <summary>What an item wants.</summary>
    protected static Wish WishOf(Element item, int axis) => item.WishFor(axis);

    /// <summary>Place an item, counted from the left or the top edge.</summary>
    protected void Put(Element item, int axis, float from, float size)
    {
        var layouts = Host.Current.Screen.Layouts;
        bool before = layouts.IsPutting;
        layouts.IsPutting = true;
        item.PutAlong(axis, from, size);
        layouts.IsPutting = before;
    }

    /// <summary>The length inside the padding.</summary>
    protected float Inner(int axis) => Owner.ActualSize[axis] - PaddingAlong(axis);

    protected float PaddingAlong(int axis) => axis == 0 ? Padding.X + Padding.Z : Padding.Y + Padding.W;

    /// <summary>Where something begins that is shorter than the room inside.</summary>
    protected float StartOf(int axis, float length) => axis == 0
        ? Padding.X + (Inner(0) - length) * Align.Pivot.X
        : Padding.Y + (Inner(1) - length) * (1 - Align.Pivot.Y);

    /// <summary>Change a setting and have the children placed anew.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            owner?.MarkLayout();
        }
    }

    internal void BelongTo(Element element) => owner = element;

    internal void CallMeasure(int axis) => Measure(axis);

    internal void CallPlace(int axis) => Place(axis);

    internal List<Element> Gather()
    {
        Items.Clear();
        foreach (var child in Owner.Children)
        {
            if (child is Element { Active: true, InLayout: true } item)
            {
                Items.Add(item);
            }
        }

        return Items;
    }

    internal List<Element> Gathered => Items;

    /// <summary>Leave the children alone until as many calls end it.</summary>
    internal void Rest(bool on)
    {
        rests += on ? 1 : -1;
        owner?.MarkLayout();
    }
}
