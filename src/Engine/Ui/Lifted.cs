using System.Numerics;

namespace Engine;

/// <summary>An element that was lifted to another layer, and all that it was before.</summary>
public readonly struct Lifted
{
    private readonly SceneObject? parent;
    private readonly int index;
    private readonly (Pin, Vector2, Vector2, Vector2) placement;
    private readonly Vector3 scale;
    private readonly Quaternion rotation;
    private readonly Layout? layout;
    private readonly Element? element;
    private readonly int number, before;

    internal Lifted(Element element, Element layer)
    {
        (this.element, parent, index) = (element, element.Parent, element.SiblingIndex);
        (placement, scale, rotation) = (element.Placement, element.LocalScale, element.LocalRotation);
        (before, number) = (element.LiftNumber, element.LiftNumber + 1);
        element.LiftNumber = number;
        layout = (parent as Element)?.Layout;
        layout?.Rest(true);
        element.StandAlone();
        element.SetParent(layer);
    }

    /// <summary>Back to its parent and its place among the others, with every value it had. Once; later calls do nothing.</summary>
    public void PutBack()
    {
        if (element == null || element.LiftNumber != number)
        {
            return;
        }

        element.LiftNumber = before;
        layout?.Rest(false);
        if (element.IsAlive() && parent is { IsDestroyed: false })
        {
            element.SetParent(parent, keepWorldPlace: false);
            element.SiblingIndex = index;
            (element.Placement, element.LocalScale, element.LocalRotation) = (placement, scale, rotation);
        }
    }
}
