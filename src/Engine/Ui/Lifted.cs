/*
 * Takes an element out of its parent into a layer and can put it back as it was. The constructor
 * records the parent, order and transform before changing them, and puts the parent's layout to
 * rest; PutBack reverses this. Nested lifts have to be put back in reverse order.
 */
using System.Numerics;

namespace Engine;

/// <summary>The saved state of an element that was lifted to another layer.</summary>
public readonly struct Lifted
{
    private readonly SceneObject? parent;
    private readonly int index;
    private readonly (Pin, Vector2, Vector2, Vector2) placement;
    private readonly Vector3 scale;
    private readonly Quaternion rotation;
    private readonly Layout? layout;
    private readonly Element? element;
    private readonly int depth, previousDepth;

    internal Lifted(Element element, Element layer)
    {
        (this.element, parent, index) = (element, element.Parent, element.SiblingIndex);
        (placement, scale, rotation) = (element.Placement, element.LocalScale, element.LocalRotation);
        (previousDepth, depth) = (element.LiftNumber, element.LiftNumber + 1);
        // The number is kept on the element, not in this readonly struct, so copies of one value
        // agree on whether it was already put back.
        element.LiftNumber = depth;
        layout = (parent as Element)?.Layout;
        layout?.Rest(true);
        element.StandAlone();
        element.SetParent(layer);
    }

    /// <summary>Restores the element's parent, sibling index and transform. Later calls do nothing.</summary>
    public void PutBack()
    {
        // A default value has no element and is ignored, as is a lift that is not the current one.
        if (element == null || element.LiftNumber != depth)
        {
            return;
        }

        element.LiftNumber = previousDepth;
        layout?.Rest(false);
        if (element.IsAlive() && parent is { IsDestroyed: false })
        {
            // The parent comes first because the index and placement only have meaning under it.
            element.SetParent(parent, keepWorldPlace: false);
            element.SiblingIndex = index;
            (element.Placement, element.LocalScale, element.LocalRotation) = (placement, scale, rotation);
        }
    }
}
