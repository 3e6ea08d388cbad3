namespace Engine;

/// <summary>Sets the size of the element it belongs to. Switched off it leaves the size as it is.</summary>
public abstract class Fit
{
    private Element? owner;

    public bool Active
    {
        get;
        set
        {
            field = value;
            owner?.MarkLayout();
        }
    }
    = true;

    protected Element Owner => owner ?? throw new InvalidOperationException("This fit belongs to no element yet.");

    internal virtual void BelongTo(Element element) => owner = element;
}

/// <summary>Keeps the width at so many times the height.</summary>
public class AspectFit(float ratio, bool fromWidth = true) : Fit
{
    public float Ratio
    {
        get => ratio;
        set
        {
            ratio = value;
            Apply();
        }
    }

    internal override void BelongTo(Element element)
    {
        base.BelongTo(element);
        Apply();
    }

    internal void Apply()
    {
        var size = Owner.ActualSize;
        if (ratio > 0)
        {
            Owner.SetActualLength(fromWidth ? 1 : 0, fromWidth ? size.X / ratio : size.Y * ratio, given: true);
        }
    }
}

/// <summary>Makes an element as large as what it holds: its laid out children, its text or its picture.</summary>
public class ContentFit(bool width, bool height) : Fit
{
    internal bool Sets(int axis) => axis == 0 ? width : height;

    internal void Apply(int axis)
    {
        if (Sets(axis))
        {
            Owner.SetActualLength(axis, Owner.WishFor(axis).Preferred);
        }
    }
}
