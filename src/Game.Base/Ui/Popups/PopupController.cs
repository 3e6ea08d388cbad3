using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Builds popups on first use and opens them by type. Several may be open at once, the last opened on top.</summary>
public sealed partial class PopupController
{
    private readonly Canvas _canvas = new() { Name = "Popups", Order = CanvasOrder.Popups };
    private readonly List<Popup> _popups = [];

    public bool IsAnyPopupActive => _popups.Exists(static popup => popup.ActiveInScene);

    public int CanvasLayer => _canvas.Order;

    public void Init()
    {
        UIManager.Instance.Object.Add(_canvas);
        InitMenuPopups();
    }

    /// <summary>Adds a popup that was built by hand. It takes the place of the class marked with its type, unless that is built already.</summary>
    public T Register<T>(T popup)
        where T : Popup
    {
        _popups.Add(_canvas.Add(popup));
        popup.Setup();
        return popup;
    }

    /// <summary>Returns the popup of a type, building it on first use; null if no class is registered for the type.</summary>
    public Popup? GetPopupByType(PopupType popupType)
    {
        var popup = _popups.Find(built => built.PopupType == popupType);
        if (popup == null && UICatalog.Popups.TryGetValue(popupType, out var popupClass))
        {
            popup = Register((Popup)Activator.CreateInstance(popupClass)!);
        }

        return popup;
    }

    public List<Popup> GetActivePopups() => _popups.FindAll(static popup => popup.ActiveInScene);

    /// <summary>Does nothing if the popup is null or already open.</summary>
    public void TriggerPopup(Popup? popup)
    {
        if (popup is { IsInitialized: false })
        {
            SetCanvasLayer(Math.Max(CanvasLayer, popup.CanvasOrder));
            popup.Init();
            foreach (var other in _popups.Where(other => other != popup && popup.IsInitialized))
            {
                other.HideIfJustOpened();
            }
        }
    }

    public void TriggerPopupByType(PopupType popupType) => TriggerPopup(GetPopupByType(popupType));

    /// <summary>Opens a popup that the player has not asked for; it ignores a click that was meant for the screen beneath.</summary>
    public void TriggerUnaskedPopup(PopupType popupType)
    {
        var popup = GetPopupByType(popupType);
        if (popup is { IsInitialized: false })
        {
            TriggerPopup(popup);
            popup.IgnoreStrayClicks();
        }
    }

    public void SetCanvasLayer(int layer) => _canvas.Order = layer;

    /// <summary>Popups that open together are shown one after another, from the top down.</summary>
    internal void RevealTopPopup() => GetActivePopups().MaxBy(static popup => popup.SiblingIndex)?.Reveal();

    /// <summary>Sets the canvas to the highest sorting order that an open popup asks for.</summary>
    public void SetCanvasLayerToDefault() =>
        SetCanvasLayer(GetActivePopups().Select(static popup => popup.CanvasOrder).Append(CanvasOrder.Popups).Max());
}
