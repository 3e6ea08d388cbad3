using System.Numerics;

namespace Engine;

/// <summary>What an element does when it is touched. What it doesn't handle rises to the nearest parent that does.</summary>
public partial class Element
{
    private bool interactable = true;

    public Touches Touches { get; set; }

    /// <summary>Off, it and all below hear no touches, though they still catch them.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable != value)
            {
                interactable = value;
                TellInteractable();
            }
        }
    }

    public Action<Touch>? Pressed { get; set; }

    /// <summary>The touch that pressed it ended, or became a drag of something else.</summary>
    public Action<Touch>? Released { get; set; }

    public Action<Touch>? DragBegan { get; set; }

    public Action<Touch>? Dragged { get; set; }

    public Action<Touch>? DragEnded { get; set; }

    /// <summary>It was pressed, and something else or nothing was selected before.</summary>
    public Action? Selected { get; set; }

    public Action? Deselected { get; set; }

    /// <summary>Its own switch and those of all above it.</summary>
    public bool CanInteract => interactable && (Parent is not Element parent || parent.CanInteract);

    internal virtual bool TakesPresses => Pressed != null || Released != null;

    internal virtual bool TakesSelection => Selected != null || Deselected != null;

    internal virtual bool TakesDrag(Vector2 way) => DragBegan != null || Dragged != null || DragEnded != null;

    internal virtual bool TakesWheel(Vector2 by) => false;

    internal virtual void HearPress(Touch touch) => Pressed?.Invoke(touch);

    internal virtual void HearRelease(Touch touch) => Released?.Invoke(touch);

    /// <summary>A touch began here or below that may become a drag.</summary>
    internal virtual void HearHold() { }

    internal virtual void HearDragBegin(Touch touch) => DragBegan?.Invoke(touch);

    internal virtual void HearDrag(Touch touch) => Dragged?.Invoke(touch);

    internal virtual void HearDragEnd(Touch touch) => DragEnded?.Invoke(touch);

    internal virtual void HearSelect() => Selected?.Invoke();

    internal virtual void HearDeselect() => Deselected?.Invoke();

    internal virtual void HearWheel(Vector2 by) { }

    internal virtual void HearText(string text) { }

    internal virtual void HearKey(Key key) { }

    /// <summary>For controls that look different while they can't be used.</summary>
    internal virtual void InteractableChanged() { }

    private void TellInteractable()
    {
        InteractableChanged();
        foreach (var child in Children)
        {
            (child as Element)?.TellInteractable();
        }
    }
}
