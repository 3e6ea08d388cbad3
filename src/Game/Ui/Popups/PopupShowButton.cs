using Engine;

namespace Game;

/// <summary>Opens a popup when it is pressed, whatever the popup's own rules say.</summary>
public class PopupShowButton : Element
{
    private readonly PopupType _popupType;

    /// <param name="button">What is pressed.</param>
    public PopupShowButton(PopupType popupType, Button button)
    {
        _popupType = popupType;
        Button = Add(button);
        Size = button.Size;
    }

    public Button Button { get; }

    /// <summary>Once, by the screen that owns it.</summary>
    public virtual void Setup() => Button.Clicked += OnButtonClick;

    /// <summary>Its screen is shown.</summary>
    public virtual void Init() => UpdateView();

    public virtual void Exit()
    {
    }

    protected virtual void OnButtonClick() => UIManager.Instance.PopupController.TriggerPopupByType(_popupType);

    protected virtual void UpdateView()
    {
    }
}
