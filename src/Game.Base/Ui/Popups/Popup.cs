using System.Numerics;
using System.Reflection;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Base class of full-screen offers and notices. Mark a subclass with <see cref="PopupAttribute"/> to open it by its type.</summary>
public abstract class Popup : Modal
{
    private const float DimSeconds = 0.2f, UnaskedSeconds = 1.2f;

    private double _openedAt;
    private Coroutine _showRoutine;
    private Sequence _scaleTween;

    protected Popup(Kit.Window window)
    {
        PopupType = GetType().GetCustomAttribute<PopupAttribute>()?.PopupType ?? PopupType.Default;
        Window = Add(window);
        ExitButton = window.CloseButton;
    }

    /// <summary>A popup in a new standard window; add the content to <c>Window.Body</c>.</summary>
    protected Popup(string title, UIColor color, float width, float height)
        : this(new Kit.Window(title, color, width, height))
    {
    }

    public PopupType PopupType { get; protected init; }

    public float ShowUpTime => PopupSettings.Current.data.showUpTime;

    /// <summary>True while the popup is shown.</summary>
    public bool IsInitialized => IsOpen;

    /// <summary>The sorting order that the popup canvas needs while this popup is open; 0 for the default.</summary>
    public int CanvasOrder { get; protected init; }

    /// <summary>The window's close button, unless the subclass sets another.</summary>
    public Button ExitButton { get; protected init; }

    protected Kit.Window Window { get; }

    private protected override Button BackButton => ExitButton;

    /// <summary>False to let the exit button appear after a delay, for a popup that opens only by itself.</summary>
    protected bool ShowExitButtonImmediately { get; init; } = true;

    /// <summary>Called once, after the popup has been added to the UI.</summary>
    public virtual void Setup() => ExitButton.Clicked += Close;

    /// <summary>For a popup whose title says why it opened.</summary>
    public void SetHeaderText(string header) => Window.Title.Text = header;

    public virtual void Init()
    {
        ExitButton.Active = false;
        Window.Frame.LocalScale = Vector3.Zero;
        Visible = true;
        _openedAt = Time.Real;
        BeginOpen();
        _showRoutine.Stop();
        _showRoutine = Run(Show());
    }

    public virtual void Exit()
    {
        _showRoutine.Stop();
        _scaleTween.Kill();
        CloseImmediately();
        UIManager.Instance.PopupController.SetCanvasLayerToDefault();
        UIManager.Instance.PopupController.RevealTopPopup();
    }

    /// <summary>For a popup that the player has not asked for: somebody who taps impatiently must not buy its offer.</summary>
    internal void IgnoreStrayClicks() => IgnoreClicksFor(UnaskedSeconds);

    internal void HideIfJustOpened() => Visible &= !(IsOpen && _openedAt == Time.Real);

    internal void Reveal()
    {
        if (!Visible)
        {
            Visible = true;
            IgnoreClicksFor(ReactionSeconds);
            _openedAt = Time.Real; // hidden again if the closing popup is followed by another
            _scaleTween.Complete();
            _scaleTween = Sequence.Of(this).Append(Window.Frame.ScaleTo(1, DimSeconds).From(0.7f).Ease(Ease.OutBack));
        }
    }

    protected virtual void Close() => Exit();

    protected virtual IEnumerator<Wait> Show()
    {
        _scaleTween.Kill();
        _scaleTween = Sequence.Of(this)
            .Append(Window.Frame.ScaleTo(1, ShowUpTime).Ease(Ease.OutBack))
            .Join(Window.Dimmer.FadeTo(1, DimSeconds).From(0));
        if (!ShowExitButtonImmediately)
        {
            yield return Wait.Seconds(PopupSettings.Current.data.waitForContinueButton);
            ExitButton.ScaleTo(1, DimSeconds).From(0).Ease(Ease.OutBack);
        }

        ExitButton.Active = true;
    }
}
