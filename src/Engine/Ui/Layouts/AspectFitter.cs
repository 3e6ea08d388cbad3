/*
 * Sets its owner's height from the width, or the reverse, on attachment.
 */
namespace Engine;

/// <summary>Keeps the ratio of width to height constant.</summary>
public class AspectFitter(float ratio, bool fromWidth = true) : SizeFitter
{
    internal override void AttachTo(Element element)
    {
        base.AttachTo(element);
        Apply();
    }

    internal void Apply()
    {
        var size = Owner.ActualSize;
        if (ratio > 0)
        {
            // Ratio 2 turns width 100 into height 50, or height 100 into width 200.
            Owner.SetActualLength(fromWidth ? 1 : 0, fromWidth ? size.X / ratio : size.Y * ratio, isExplicit: true);
        }
    }
}
