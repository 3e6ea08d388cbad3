using System.Numerics;
using Engine;

namespace Game;

/// <summary>The base of the popups: full-screen offers and notices, one of each type, opened by their type.</summary>
public abstract class Popup : Element
{
    private readonly Kit.Window _window;
    private readonly Button _exitButton;
    private Routine _show;

    /// <param name="exitButton">The window's own cross, unless another one closes it.</param>
    protected Popup(PopupType popupType, Kit.Window window, Button? exitButton = null)
    {
        (PopupType, Pin, Active) = (popupType, Pin.Fill, false);
        Add(_window = window);
        _exitButton = exitButton ?? window.CloseButton;
    }

    public PopupType PopupType { get; }

    /// <summary>It is shown.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>While it is open, all popups lie this high; 0: it doesn't care.</summary>
    public int CanvasOrder { get; protected init; }

    public Button ExitButton => _exitButton;

    /// <summary>The way out is there at once, not only after a moment.</summary>
    protected bool ShowExitButtonImmediately { get; init; }

    public virtual void Setup() => _exitButton.Clicked = Close;

    public virtual void Init()
    {
        (_exitButton.Active, _window.Frame.LocalScale) = (false, Vector3.Zero);
        (Active, IsInitialized) = (true, true);
        _show.Stop();
        _show = Run(Show());
    }

    public virtual void Exit()
    {
        IsInitialized = false;
        _show.Stop();
        Active = false;
    }

    protected virtual void Close() => Exit();

    private IEnumerator<Wait> Show()
    {
        var settings = PopupSettings.Current.data;
        _window.Frame.ScaleTo(1, settings.showUpTime).Ease(Ease.OutBack);
        if (!ShowExitButtonImmediately)
        {
            yield return Wait.Seconds(settings.waitForContinueButton);
        }

        _exitButton.Active = true;
    }
}
