using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>
/// Base class of all dialogs: a panel that scales in over the dimmed screen. <see cref="UIManager.GetDialog{T}"/> builds a
/// dialog on first use; it is then opened with <see cref="Init"/> and closed with <see cref="Exit"/> any number of times.
/// </summary>
public abstract class DialogBase : Modal, IPanel
{
    private readonly Element _panel;
    private readonly Element _background;
    private readonly Kit.Window? _window;
    private Sequence _fade;

    /// <param name="exitButtons">The buttons that close the dialog.</param>
    protected DialogBase(Element panel, Element background, params Button[] exitButtons)
    {
        (_panel, _background, ExitButtons) = (panel, background, exitButtons);
    }

    /// <summary>A dialog in a window, closed by the close button or a tap outside the window.</summary>
    protected DialogBase(Kit.Window window)
        : this(window.Frame, window.Dimmer, window.CloseButton, window.Dimmer) => _window = Add(window);

    /// <summary>A dialog in a new standard window; add the content to <c>Window.Body</c>.</summary>
    protected DialogBase(string? title, UIColor color, float width, float height)
        : this(new Kit.Window(title, color, width, height))
    {
    }

    /// <summary>Raised when the dialog opens.</summary>
    public event Action? OnInit;

    /// <summary>Raised when the dialog starts to close.</summary>
    public event Action? OnExit;

    /// <summary>Raised when the closing animation has finished.</summary>
    public event Action? OnHideCompleted;

    /// <summary>True from <see cref="Init"/> until <see cref="Exit"/>.</summary>
    public bool IsEnabled => IsOpen;

    /// <summary>True if the dialog stays open when its screen loses focus.</summary>
    public bool ForceShow { get; protected set; }

    public float FadeDuration { get; protected init; } = 0.4f;

    public Button? ExitButton => ExitButtons.FirstOrDefault();

    protected Button[] ExitButtons { get; init; }

    private protected override Button? BackButton => ExitButton;

    protected Kit.Window Window => _window ?? throw new InvalidOperationException($"{Name} was built without a window.");

    /// <summary>Called once, after the dialog has been added to the UI.</summary>
    public virtual void Setup()
    {
    }

    public virtual void Init()
    {
        foreach (var button in ExitButtons)
        {
            button.Clicked -= ExitButtonClicked; // the dialog may be open already
            button.Clicked += ExitButtonClicked;
        }

        _fade.Kill(); // a running fade-out would hide the reopened dialog
        BeginOpen();
        _fade = PlayFadeIn();
        OnInit?.Invoke();
    }

    /// <summary>Does nothing if the dialog is not open.</summary>
    public virtual void Exit()
    {
        if (!IsEnabled)
        {
            return;
        }

        BeginClose();
        foreach (var button in ExitButtons)
        {
            button.Clicked -= ExitButtonClicked;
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
