/*
 * Opens the compensation popup and points the player to its claim button, for as long as the pets
 * save reports a reward to refund.
 */
using Engine;
using Game.Data;
using Game.Tutorials;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>Has the player claim the refund for converted pets; runs also while pets are switched off.</summary>
public sealed class PetsV1CompensationTutorial() : BaseTutorial(TutorialType.PetsV1Compensation)
{
    protected override bool IsTutorialRunFlagSet => PetShortcuts.Save.TryGetCompensationReward(out _);

    protected override bool IsTutorialEarlyOutAllowed => false;

    private static PetsV1CompensationPopup? Popup => Scenes.Find<PetsV1CompensationPopup>();

    protected override void ConstructTutorialStages()
    {
        AddAction("Triggers PetsV1 Compensation Popup", static () => UIManager.Instance.PopupController.TriggerPopupByType(PopupType.PetsV1Compensation));
        // Panel and button are looked up through lambdas when the step needs them, because the
        // popup is opened only by the step before.
        AddObjects("Claims compensation reward", static () => [Popup?.PanelArea], static () => Popup?.ClaimButton, Popup?.ShowUpTime ?? 0.5f, hand: false);
    }
}
