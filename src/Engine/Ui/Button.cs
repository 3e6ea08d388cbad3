namespace Engine;

/// <summary>An image that can be clicked: pressed and released on it.</summary>
public class Button : Image
{
    private ClickWait? nextClick;
    private Color normal = Color.White;
    private bool isChosen;

    public Action? Clicked { get; set; }

    /// <summary>Its colour while it is neither selected nor useless.</summary>
    public Color Normal
    {
        get => normal;
        set
        {
            normal = value;
            Tint();
        }
    }

    /// <summary>Its colour while it is selected; the normal one unless set.</summary>
    public Color? Chosen
    {
        get;
        set
        {
            field = value;
            Tint();
        }
    }

    /// <summary>Its colour while it can't be used; the normal one unless set.</summary>
    public Color? Disabled
    {
        get;
        set
        {
            field = value;
            Tint();
        }
    }

    /// <summary>A finger holds it down.</summary>
    public bool IsPressed { get; private set; }

    internal override bool TakesPresses => true;

    internal override bool TakesSelection => true;

    /// <summary>Done at the next click: for routines that wait for the player.</summary>
    public IWaitable NextClick() => nextClick ??= new ClickWait();

    /// <summary>It went down or up, was selected, or became useless: a place for a button's own looks.</summary>
    protected virtual void OnStateChanged() { }

    internal void Click()
    {
        var waiting = nextClick;
        nextClick = null;
        waiting?.Finish();
        Clicked?.Invoke();
    }

    internal override void HearPress(Touch touch)
    {
        SetPressed(true);
        base.HearPress(touch);
    }

    internal override void HearRelease(Touch touch)
    {
        SetPressed(false);
        base.HearRelease(touch);
    }

    internal override void HearSelect()
    {
        isChosen = true;
        Tint();
        base.HearSelect();
    }

    internal override void HearDeselect()
    {
        isChosen = false;
        Tint();
        base.HearDeselect();
    }

    internal override void InteractableChanged() => Tint();

    internal override void OnParentChanged()
    {
        base.OnParentChanged();
        Tint();
    }

    internal override void ActivityChanged()
    {
        base.ActivityChanged();
        SetPressed(false);
        Tint();
    }

    private void SetPressed(bool pressed)
    {
        if (IsPressed != pressed)
        {
            IsPressed = pressed;
            OnStateChanged();
        }
    }

    private void Tint()
    {
        Color = !CanInteract ? Disabled ?? normal : isChosen ? Chosen ?? normal : normal;
        OnStateChanged();
    }

    private sealed class ClickWait : IWaitable
    {
        public bool IsDone { get; private set; }

        public Exception? Error => null;

        public void Finish() => IsDone = true;
    }
}
