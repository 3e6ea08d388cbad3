using System.Numerics;

namespace Engine;

/// <summary>Input handling. Events that an element doesn't handle bubble up to the nearest ancestor that does.</summary>
public partial class Element
{
    private bool interactable = true;

    public Touches Touches { get; set; }

    /// <summary>If false, the element and its descendants ignore input but still block touches.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable != value)
            {
                interactable = value;
                PropagateInteractable();
            }
        }
    }

    public Action<Touch>? Pressed { get; set; }

    /// <summary>Raised when the touch that pressed the element ends, or starts dragging another element.</summary>
    public Action<Touch>? Released { get; set; }

    public Action<Touch>? DragBegan { get; set; }

    public Action<Touch>? Dragged { get; set; }

    public Action<Touch>? DragEnded { get; set; }

    /// <summary>Raised when a press moves the selection to this element.</summary>
    public Action? Selected { get; set; }

    public Action? Deselected { get; set; }

    /// <summary>True if this element and all its ancestors are interactable.</summary>
    public bool CanInteract => interactable && (Parent is not Element parent || parent.CanInteract);

    internal virtual bool TakesPresses => Pressed != null || Released != null;

    internal virtual bool TakesSelection => Selected != null || Deselected != null;

    internal virtual bool TakesDrag(Vector2 direction) => DragBegan != null || Dragged != null || DragEnded != null;

    internal virtual bool TakesWheel(Vector2 notches) => false;

    internal virtual void HearPress(Touch touch) => Pressed?.Invoke(touch);

    internal virtual void HearRelease(Touch touch) => Released?.Invoke(touch);

    /// <summary>Called when a touch that may become a drag starts on this element or a descendant.</summary>
    internal virtual void HearHold() { }

    internal virtual void HearDragBegin(Touch touch) => DragBegan?.Invoke(touch);

    internal virtual void HearDrag(Touch touch) => Dragged?.Invoke(touch);

    internal virtual void HearDragEnd(Touch touch) => DragEnded?.Invoke(touch);

    internal virtual void HearSelect() => Selected?.Invoke();

    internal virtual void HearDeselect() => Deselected?.Invoke();

    internal virtual void HearWheel(Vector2 notches) { }

    internal virtual void HearText(string text) { }

    internal virtual void HearKey(Key key) { }

    /// <summary>Lets controls update their disabled appearance.</summary>
    internal virtual void InteractableChanged() { }

    private void PropagateInteractable()
    {
        InteractableChanged();
        foreach (var child in Children)
        {
            (child as Element)?.PropagateInteractable();
        }
    }
}
