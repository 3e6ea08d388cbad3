using Engine;

namespace Game;

/// <summary>Owns the popups and opens them by their type. Several may be open at once, later ones of the list on top.</summary>
public sealed class PopupController
{
    private readonly Canvas _canvas = new() { Name = "Popups", Order = CanvasOrder.Popups };
    private readonly List<Popup> _popups = [];

    public bool IsAnyPopupActive => _popups.Exists(static popup => popup.ActiveInScene);

    /// <summary>Build them all.</summary>
    public void Init()
    {
        UIManager.Instance.Object.Add(_canvas);
        _popups.AddRange([new PurchaseEnergyPopup(), new RevivePopup()]);
        foreach (var popup in _popups)
        {
            _canvas.Add(popup);
            popup.Setup();
        }
    }

    public Popup? GetPopupByType(PopupType popupType) => _popups.Find(popup => popup.PopupType == popupType);

    public List<Popup> GetActivePopups() => _popups.FindAll(static popup => popup.ActiveInScene);

    /// <summary>One that is open already stays as it is.</summary>
    public void TriggerPopup(Popup? popup)
    {
        if (popup is { IsInitialized: false })
        {
            popup.Init();
            SetCanvasLayerToDefault();
        }
    }

    public void TriggerPopupByType(PopupType popupType) => TriggerPopup(GetPopupByType(popupType));

    public void SetCanvasLayer(int layer) => _canvas.Order = layer;

    /// <summary>As high as the open popups need it.</summary>
    public void SetCanvasLayerToDefault() =>
        SetCanvasLayer(GetActivePopups().Select(static popup => popup.CanvasOrder).Append(CanvasOrder.Popups).Max());
}
