/*
 * Opens a popup when a revive is offered or energy is missing; Listen adds its handlers anew on
 * each call, so it must run only once.
 */
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

public sealed class RunUIListener : IUIListener
{
    public void Listen(UIManager ui)
    {
        EventChannels.ReviveOffered.OnValueChanged += () => ui.PopupController.TriggerUnaskedPopup(PopupType.Revive);
        EventChannels.EnergyMissing.OnValueChanged += () => ShowOutOfEnergy(ui.PopupController);
    }

    private static void ShowOutOfEnergy(PopupController popups)
    {
        // Chosen at each event, so a change of UseNewPopup counts from the next one.
        var popup = popups.GetPopupByType(EnergyLabel.UseNewPopup ? PopupType.PurchaseEnergy : PopupType.OutOfEnergy);
        popup?.SetHeaderText("OUT OF ENERGY");
        popups.TriggerPopup(popup);
    }
}
