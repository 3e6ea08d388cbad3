namespace Engine;

/// <summary>An image that can be clicked: pressed and released on it.</summary>
public class Button : Image
{
    private ClickWait? nextClick;
    private (bool, bool, bool)? knownState;

    public Action? Clicked { get; set; }

    /// <summary>Multiplies its colour while it is neither selected nor useless.</summary>
    public Color Normal { get; set => Set(ref field, value); } = Color.White;

    /// <summary>The same while it is selected.</summary>
    public Color Chosen { get; set => Set(ref field, value); } = Color.White;

    /// <summary>The same while it can't be used.</summary>
    public Color Disabled { get; set => Set(ref field, value); } = Color.White;

    /// <summary>A finger holds it down.</summary>
    public bool IsPressed { get; private set; }

    public bool IsChosen { get; private set; }

    internal override Color ShownColor => Color * (!CanInteract ? Disabled : IsChosen ? Chosen : Normal);

    internal override bool TakesPresses => true;

    internal override bool TakesSelection => true;

    /// <summary>Done at the next click: for routines that wait for the player.</summary>
    public IWaitable NextClick() => nextClick ??= new ClickWait();

    /// <summary>It went down or up, was selected, or became useful or useless: the place for a button's own looks. Called first when it is switched on.</summary>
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
        if (Host != null && knownState != state)
        {
            knownState = state;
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
