namespace Game;

/// <summary>Opens popups by their type.</summary>
public sealed class PopupController
{
    public void ShowPopup(PopupType popupType) => VaskLogger.Log($"There is no {popupType} popup.", LogCategoryType.PopUp);

    public void ShowPurchaseEnergyPopup(string header) => ShowPopup(PopupType.PurchaseEnergy);
}
