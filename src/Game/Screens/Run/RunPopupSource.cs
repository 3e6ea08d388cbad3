/*
 * Links two run events to popups: an offered revive opens its popup directly, while missing energy
 * first selects one of two popups.
 */
using Game.Core;
using Game.Data;
using Game.Integration.Screens;
using Game.Ui;

namespace Game.Screens;

/// <summary>Opens the popups that the rules of a run ask for.</summary>
public sealed class RunPopupSource : IPopupSource
{
    public void InitActivatedOfferPopups(PopupController controller)
    {
        EventChannels.ReviveOffered.OnValueChanged += () => controller.TriggerPopupByType(PopupType.Revive);
        EventChannels.EnergyMissing.OnValueChanged += () => ShowOutOfEnergy(controller);
    }

    private static void ShowOutOfEnergy(PopupController popups)
    {
        // The header is set before the popup opens, and just for the type that has one.
        var popup = popups.GetPopupByType(EnergyLabel.UseNewPopup ? PopupType.PurchaseEnergy : PopupType.OutOfEnergy);
        (popup as PurchaseEnergyPopup)?.SetHeaderText("OUT OF ENERGY");
        popups.TriggerPopup(popup);
    }
}
