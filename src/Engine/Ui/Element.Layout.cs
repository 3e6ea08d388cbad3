using System.Numerics;

namespace Engine;

/// <summary>What an element would like from the layout it stands in, and how it lays out its own children.</summary>
public partial class Element
{
    private Vector2 givenSize;
    private float? naturalWidth, naturalHeight;
    private bool inLayout = true;

    /// <summary>Places the children. Without one they stand where their anchors say.</summary>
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

    /// <summary>Sets its own size.</summary>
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

    /// <summary>In a layout it gets at least this. 0: the size it was given, or nothing for texts.</summary>
    public Vector2 MinSize
    {
        get;
        set => SetWish(ref field, value);
    }

    /// <summary>What it gets if there is room. 0: the size it was given, else that of its own layout, text or picture.</summary>
    public Vector2 PreferredSize
    {
        get;
        set => SetWish(ref field, value);
    }

    /// <summary>Its share of the room that is left over.</summary>
    public Vector2 FlexibleSize
    {
        get;
        set => SetWish(ref field, value);
    }

    /// <summary>Whether the parent's layout places it.</summary>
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

    /// <summary>The parent's layout places it now.</summary>
    internal bool IsPlaced => inLayout && Active && Parent is Element { Layout.Works: true };

    /// <summary>Nothing that happens inside changes its size.</summary>
    internal bool HasFixedSize => Fit is not ContentFit { Active: true } && givenSize is { X: > 0, Y: > 0 };

    internal bool IsLayoutWaiting { get; set; }

    internal bool IsNaturalSizeInDoubt { get; set; }

    /// <summary>The size that it would like to have, for layouts. Texts answer by their letters.</summary>
    /// <param name="width">The width it will have, when that is known and the height is asked for.</param>
    protected virtual Vector2 NaturalSize(float? width) => Vector2.Zero;

    /// <summary>Its children, or what they want, have changed: place them anew before the next frame.</summary>
    internal void MarkLayout()
    {
        if (ActiveInScene && (Layout != null || Fit != null || IsPlaced))
        {
            Host!.Screen.Layouts.Mark(this);
        }
    }

    /// <summary>What it wants along one axis, after all below were asked.</summary>
    internal Wish WishFor(int axis)
    {
        float given = Fit is ContentFit { Active: true } fit && fit.Sets(axis) ? 0 : givenSize[axis];
        var wish = new Wish(given, given, FlexibleSize[axis]);
        if (given <= 0)
        {
            wish = Layout is { Works: true } layout
                ? layout.Wishes[axis] with { Flexible = FlexibleSize[axis] }
                : wish with { Preferred = AskNaturalSize(axis) };
        }

        float least = MinSize[axis] > 0 ? MinSize[axis] : wish.Min;
        float preferred = PreferredSize[axis] > 0 ? PreferredSize[axis] : wish.Preferred;
        return new(least, MathF.Max(least, preferred), wish.Flexible);
    }

    /// <summary>Stand in a layout, counted from the left or the top.</summary>
    internal void PutAlong(int axis, float from, float length)
    {
        float anchor = axis == 0 ? 0 : 1;
        var (min, max, place, grown) = (anchorMin, anchorMax, position, size);
        min[axis] = max[axis] = anchor;
        place[axis] = axis == 0 ? from + length * pivot.X : -from - length * (1 - pivot.Y);
        grown[axis] = length;
        Pin = new(min, max, pivot);
        Position = place;
        Resize(grown);
    }

    /// <summary>Take a length, whatever the anchors add to it.</summary>
    internal void SetActualLength(int axis, float length, bool given = false)
    {
        float change = length - ActualSize[axis];
        if (MathF.Abs(change) < 0.001f)
        {
            return;
        }

        var next = size;
        next[axis] += change;
        if (given)
        {
            givenSize[axis] = next[axis];
        }

        Resize(next);
    }

    /// <summary>Lay out anew if the last layout relied on a natural size that is no longer true.</summary>
    internal void CheckNaturalSize()
    {
        if (ActiveInScene && ((naturalWidth is { } width && NaturalSize(null).X != width) ||
            (naturalHeight is { } height && NaturalSize(ActualSize.X).Y != height)))
        {
            Host!.Screen.Layouts.Mark(this);
        }
    }

    private float AskNaturalSize(int axis)
    {
        if (axis == 0)
        {
            return (naturalWidth = NaturalSize(null).X).Value;
        }

        return (naturalHeight = NaturalSize(ActualSize.X).Y).Value;
    }

    private void ResizedForLayout()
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

    private void SetWish(ref Vector2 field, Vector2 value)
    {
        if (field != value)
        {
            field = value;
            MarkLayout();
        }
    }
}
