namespace Engine;

/// <summary>An image that raises a click when a touch is pressed and released on it.</summary>
public class Button : Image
{
    private (bool, bool)? _lastState;

    public event Action? Clicked;

    /// <summary>Adds a listener to <see cref="Clicked"/> in an initialiser, which can't use "+=".</summary>
    public Action OnClick { init => Clicked += value; }

    /// <summary>The tint while the button is not interactable.</summary>
    public Color DisabledTint { get; set => Set(ref field, value); } = Color.White;

    public bool IsPressed { get; private set; }

    internal override Color EffectiveColor => CanInteract ? Color : Color * DisabledTint;

    internal override bool HandlesPress => true;

    internal override bool IsSelectable => true;

    /// <summary>
    /// Override to update visuals when the pressed or interactable state changes. Also called on first activation.
    /// </summary>
    protected virtual void OnStateChanged() { }

    /// <summary>Called when the button is pressed while it is not interactable.</summary>
    protected internal virtual void OnRefused() { }

    /// <summary>Raises <see cref="Clicked"/> as a tap would, unless an <see cref="IClickFilter"/> drops the click.</summary>
    public void Click()
    {
        for (var ancestor = Parent; ancestor != null; ancestor = ancestor.Parent)
        {
            if (ancestor is IClickFilter filter && !filter.AcceptClick(this))
            {
                return;
            }
        }

        Clicked?.Invoke();
    }

    internal override void HandlePress(Touch touch)
    {
        IsPressed = true;
        CheckState();
        base.HandlePress(touch);
    }

    internal override void HandleRelease(Touch touch)
    {
        IsPressed = false;
        CheckState();
        base.HandleRelease(touch);
    }

    internal override void OnInteractableChanged() => CheckState();

    internal override void OnParentChanged()
    {
        base.OnParentChanged();
        CheckState();
    }

    internal override void OnActiveChanged()
    {
        base.OnActiveChanged();
        IsPressed = false;
        CheckState();
    }

    private void CheckState()
    {
        var state = (IsPressed, CanInteract);
        if (Host != null && _lastState != state)
        {
            _lastState = state;
            InvalidateGeometry();
            OnStateChanged();
        }
    }
}
