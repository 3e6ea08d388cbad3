using System.Numerics;
using System.Reflection;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Base class of full-screen offers and notices. Mark a subclass with <see cref="PopupAttribute"/> to open it by its type.</summary>
public abstract class Popup : Modal
{
    private Coroutine _showRoutine;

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

    public PopupType PopupType { get; }

    /// <summary>True while the popup is shown.</summary>
    public bool IsInitialized => IsOpen;

    /// <summary>The sorting order that the popup canvas needs while this popup is open; 0 for the default.</summary>
    public int CanvasOrder { get; protected init; }

    /// <summary>The window's close button, unless the subclass sets another.</summary>
    public Button ExitButton { get; protected init; }

    protected Kit.Window Window { get; }

    /// <summary>True to skip the delay before the exit button appears.</summary>
    protected bool ShowExitButtonImmediately { get; init; }

    /// <summary>Called once, after the popup has been added to the UI.</summary>
    public virtual void Setup() => ExitButton.Clicked = Close;

    public virtual void Init()
    {
        (ExitButton.Active, Window.Frame.LocalScale) = (false, Vector3.Zero);
        BeginOpen();
        _showRoutine.Stop();
        _showRoutine = Run(Show());
    }

    public virtual void Exit()
    {
        _showRoutine.Stop();
        CloseImmediately();
    }

    protected virtual void Close() => Exit();

    private IEnumerator<Wait> Show()
    {
        var settings = PopupSettings.Current.data;
        Window.Frame.ScaleTo(1, settings.showUpTime).Ease(Ease.OutBack);
        if (!ShowExitButtonImmediately)
        {
            yield return Wait.Seconds(settings.waitForContinueButton);
        }

        ExitButton.Active = true;
    }
}
