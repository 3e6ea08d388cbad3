namespace Engine;

/// <summary>Sizes an element to its content: its laid-out children, text or sprite.</summary>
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
