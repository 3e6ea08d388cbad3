namespace Engine;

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
