using Engine;

namespace Game;

/// <summary>Tells the player something and offers one button. The button closes it only if its action does.</summary>
public sealed class AppInfoDialog : Element
{
    private Action<AppInfoDialog>? _buttonClickedDelegate;

    public void Setup() => Active = false;

    public void Init(string header, string message, string buttonText, Action<AppInfoDialog> buttonClickDelegate)
    {
        _buttonClickedDelegate = buttonClickDelegate;
        Active = true;
    }

    public void Exit() => Active = false;

    public void OnButtonClick() => _buttonClickedDelegate?.Invoke(this);
}
