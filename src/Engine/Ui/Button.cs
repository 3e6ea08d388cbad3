namespace Engine;

/// <summary>An image that raises a click when a touch is pressed and released on it.</summary>
public class Button : Image
{
    private ClickWait? nextClick;
    private (bool, bool, bool)? lastState;

    public Action? Clicked { get; set; }

    /// <summary>The tint while the button is interactable and not selected.</summary>
    public Color Normal { get; set => Set(ref field, value); } = Color.White;

    public Color Chosen { get; set => Set(ref field, value); } = Color.White;

    /// <summary>The tint while the button is not interactable.</summary>
    public Color Disabled { get; set => Set(ref field, value); } = Color.White;

    public bool IsPressed { get; private set; }

    public bool IsChosen { get; private set; }

    internal override Color ShownColor => Color * (!CanInteract ? Disabled : IsChosen ? Chosen : Normal);

    internal override bool TakesPresses => true;

    internal override bool TakesSelection => true;

    /// <summary>Completes on the next click, for coroutines that wait for the player.</summary>
    public IWaitable NextClick() => nextClick ??= new ClickWait();

    /// <summary>
    /// Override to update visuals when the pressed, selected or interactable state changes. Also called on first activation.
    /// </summary>
    protected virtual void OnStateChanged() { }

    internal void Click()
    {
        for (var ancestor = Parent; ancestor != null; ancestor = ancestor.Parent)
        {
            if (ancestor is IClickFilter filter && !filter.AcceptClick(this))
            {
                return;
            }
        }

        var waiting = nextClick;
        nextClick = null;
        waiting?.Finish();
        Clicked?.Invoke();
    }

    internal override void HearPress(Touch touch)
    {
        IsPressed = true;
        CheckState();
        base.HearPress(touch);
    }

    internal override void HearRelease(Touch touch)
    {
        IsPressed = false;
        CheckState();
        base.HearRelease(touch);
    }

    internal override void HearSelect()
    {
        IsChosen = true;
        CheckState();
        base.HearSelect();
    }

    internal override void HearDeselect()
    {
        IsChosen = false;
        CheckState();
        base.HearDeselect();
    }

    internal override void InteractableChanged() => CheckState();

    internal override void OnParentChanged()
    {
        base.OnParentChanged();
        CheckState();
    }

    internal override void ActivityChanged()
    {
        base.ActivityChanged();
        IsPressed = false;
        CheckState();
    }

    private void CheckState()
    {
        var state = (IsPressed, IsChosen, CanInteract);
        if (Host != null && lastState != state)
        {
            lastState = state;
            MarkLook();
            OnStateChanged();
        }
    }

    private sealed class ClickWait : IWaitable
    {
        public bool IsDone { get; private set; }

        public Exception? Error => null;

        public void Finish() => IsDone = true;
    }
}
