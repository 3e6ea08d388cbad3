/*
 * Computes one side of its owner from the other, starting on attachment.
 */
namespace Engine;

/// <summary>Keeps the ratio of width to height constant.</summary>
public class AspectFit(float ratio, bool fromWidth = true) : Fit
{
    internal override void BelongTo(Element element)
    {
        // Must come first: Apply reads Owner, which throws until this sets it.
        base.BelongTo(element);
        Apply();
    }

    internal void Apply()
    {
        var size = Owner.ActualSize;
        if (ratio > 0)
        {
            Owner.SetActualLength(fromWidth ? 1 : 0, fromWidth ? size.X / ratio : size.Y * ratio, isExplicit: true);
        }
    }
}
