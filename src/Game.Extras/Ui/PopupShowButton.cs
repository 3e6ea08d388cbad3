using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Extras;

/// <summary>A button that opens a popup, ignoring the popup's display rules.</summary>
public class PopupShowButton : Element
{
    private readonly PopupType _popupType;

    public PopupShowButton(PopupType popupType, Button button)
    {
        _popupType = popupType;
        Button = Add(button);
        Size = button.Size;
    }

    public Button Button { get; }

    /// <summary>Called once by the owning screen.</summary>
    public virtual void Setup() => Button.Clicked += OnButtonClick;

    /// <summary>Called whenever the owning screen is shown.</summary>
    public virtual void Init() => UpdateView();

    public virtual void Exit()
    {
    }

    protected virtual void OnButtonClick() => UIManager.Instance.PopupController.TriggerPopupByType(_popupType);

    protected virtual void UpdateView()
    {
    }
}
