using Engine;

namespace Game;

/// <summary>
/// The base of every dialog: a panel that pops in over the dimmed screen. It is made once, by the screen that owns it,
/// and opened as often as needed.
/// </summary>
public abstract class DialogBase : Element, IPanel
{
    private readonly Element _panel;
    private readonly Element _background;
    private Sequence _fade;

    /// <param name="exitButtons">All that close the dialog.</param>
    protected DialogBase(Element panel, Element background, params Button[] exitButtons)
    {
        (Pin, Active) = (Pin.Fill, false);
        (_panel, _background, ExitButtons) = (panel, background, exitButtons);
    }

    /// <summary>A dialog in a window. It closes by its cross and by a touch beside it.</summary>
    protected DialogBase(Kit.Window window)
        : this(window.Frame, window.Dimmer, window.CloseButton, window.Dimmer) => Add(window);

    /// <summary>It has opened.</summary>
    public Action? OnInit { get; set; }

    /// <summary>It begins to close.</summary>
    public Action? OnExit { get; set; }

    /// <summary>It is gone from the screen.</summary>
    public Action? OnHideCompleted { get; set; }

    /// <summary>Between opening and closing.</summary>
    public bool IsEnabled { get; private set; }

    /// <summary>It stays open when its screen is left.</summary>
    public bool ForceShow { get; protected set; }

    public float FadeDuration { get; protected init; } = 0.4f;

    public Button? ExitButton => ExitButtons.FirstOrDefault();

    protected Button[] ExitButtons { get; init; }

    public virtual void Init()
    {
        IsEnabled = true;
        foreach (var button in ExitButtons)
        {
            button.Clicked -= ExitButtonClicked; // it may be open already
            button.Clicked += ExitButtonClicked;
        }

        _fade.Kill(); // it may still be closing, and would take the open dialog with it
        Active = true;
        _fade = PlayFadeIn();
        OnInit?.Invoke();
    }

    /// <summary>Harmless when it isn't open: screens close whatever they have.</summary>
    public virtual void Exit()
    {
        if (!IsEnabled)
        {
            return;
        }

        IsEnabled = false;
        foreach (var button in ExitButtons)
        {
            button.Clicked = null;
        }

        _fade.Kill();
        _fade = PlayFadeOut().OnComplete(OnHideComplete);
        OnExit?.Invoke();
    }

    protected virtual Sequence PlayFadeIn() => Sequence.Of(this)
        .Append(_panel.ScaleTo(1, FadeDuration).From(0).Ease(Ease.OutBack))
        .Join(_background.FadeTo(1, FadeDuration / 2).From(0));

    protected virtual Sequence PlayFadeOut() => Sequence.Of(this)
        .Append(_panel.ScaleTo(0, FadeDuration).Ease(Ease.InOutSine))
        .Join(_background.FadeTo(0, FadeDuration));

    protected virtual void OnHideComplete()
    {
        Active = false;
        OnHideCompleted?.Invoke();
    }

    protected virtual void ExitButtonClicked() => Exit();
}
