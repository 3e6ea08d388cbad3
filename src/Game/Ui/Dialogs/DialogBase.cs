using Engine;

namespace Game;

/// <summary>The base of every dialog: a window that pops in over the dimmed screen. It is made once and opened as often as needed.</summary>
public abstract class DialogBase : Element, IPanel
{
    protected DialogBase(Kit.Window window)
    {
        (Pin, Active) = (Pin.Fill, false);
        Window = Add(window);
        Window.CloseButton.Clicked = ExitButtonClicked;
        Window.Closed = OnHideComplete;
    }

    /// <summary>It has opened.</summary>
    public Action? OnInit { get; set; }

    /// <summary>It begins to close.</summary>
    public Action? OnExit { get; set; }

    /// <summary>It is gone from the screen.</summary>
    public Action? OnHideCompleted { get; set; }

    /// <summary>Between opening and closing.</summary>
    public bool IsEnabled { get; private set; }

    /// <summary>It stays open when its screen is left.</summary>
    public bool ForceShow { get; protected init; }

    public Button ExitButton => Window.CloseButton;

    protected Kit.Window Window { get; }

    public virtual void Init()
    {
        (IsEnabled, Active) = (true, true);
        Window.Open();
        OnInit?.Invoke();
    }

    public virtual void Exit()
    {
        IsEnabled = false;
        Window.Close();
        OnExit?.Invoke();
    }

    protected virtual void OnHideComplete()
    {
        Active = false;
        OnHideCompleted?.Invoke();
    }

    /// <summary>For every button that closes the dialog.</summary>
    protected virtual void ExitButtonClicked()
    {
        if (IsEnabled)
        {
            Exit();
        }
    }
}
