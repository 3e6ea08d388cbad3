namespace Engine;

/// <summary>Sizes an element to its content: its laid-out children, text or sprite.</summary>
public class ContentFitter(bool width, bool height) : SizeFitter
{
    internal bool ControlsAxis(int axis) => axis == 0 ? width : height;

    internal void Apply(int axis)
    {
        if (ControlsAxis(axis))
        {
            Owner.SetActualLength(axis, Owner.GetSizeRequest(axis).Preferred);
        }
    }
}
