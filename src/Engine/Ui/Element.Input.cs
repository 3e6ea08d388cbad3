using System.Numerics;

namespace Engine;

/// <summary>Input handling. Events that an element doesn't handle bubble up to the nearest ancestor that does.</summary>
public partial class Element
{
    private bool _interactable = true;

    public HitTestMode HitTest { get; set; }

    /// <summary>If false, the element and its descendants ignore input but still block touches.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable != value)
            {
                _interactable = value;
                PropagateInteractable();
            }
        }
    }

    /// <summary>True for what slides in or scrolls as a whole, so that its controls don't count as moved. See <see cref="HostOptions.ReactionSeconds"/>.</summary>
    public bool MovesAsAWhole { get; init; }

    public event Action<Touch>? Pressed;

    /// <summary>Raised when the touch that pressed the element ends, or starts dragging another element.</summary>
    public event Action<Touch>? Released;

    public event Action<Touch>? DragBegan;

    public event Action<Touch>? Dragged;

    public event Action<Touch>? DragEnded;

    /// <summary>Raised when a press moves the selection to this element.</summary>
    public event Action? Selected;

    public event Action? Deselected;

    /// <summary>True if this element and all its ancestors are interactable.</summary>
    public bool CanInteract => _interactable && (Parent is not Element parent || parent.CanInteract);

    internal virtual bool HandlesPress => Pressed != null || Released != null;

    internal virtual bool IsSelectable => Selected != null || Deselected != null;

    internal virtual bool HandlesDrag(Vector2 direction) => DragBegan != null || Dragged != null || DragEnded != null;

    protected internal virtual bool HandlesWheel(Vector2 notches) => false;

    internal virtual void HandlePress(Touch touch) => Pressed?.Invoke(touch);

    internal virtual void HandleRelease(Touch touch) => Released?.Invoke(touch);

    /// <summary>Called when a touch that may become a drag starts on this element or a descendant.</summary>
    /// <returns>True if the touch has only stopped content on the move, and was not meant for what is under it now.</returns>
    internal virtual bool HandlePotentialDrag() => false;

    internal virtual void HandleDragBegin(Touch touch) => DragBegan?.Invoke(touch);

    internal virtual void HandleDrag(Touch touch) => Dragged?.Invoke(touch);

    internal virtual void HandleDragEnd(Touch touch) => DragEnded?.Invoke(touch);

    internal virtual void HandleSelect() => Selected?.Invoke();

    internal virtual void HandleDeselect() => Deselected?.Invoke();

    protected internal virtual void HandleWheel(Vector2 notches) { }

    internal virtual void HandleText(string text) { }

    internal virtual void HandleKey(Key key) { }

    /// <summary>Lets controls update their disabled appearance.</summary>
    internal virtual void OnInteractableChanged() { }

    private void PropagateInteractable()
    {
        OnInteractableChanged();
        foreach (var child in Children)
        {
            (child as Element)?.PropagateInteractable();
        }
    }
}
