/*
 * Takes a new player from the first egg to an equipped pet. It tops up one egg and replaces the
 * summon button's action, so the tap yields the configured tutorial pet; further steps then unlock
 * and equip it.
 */
using Game.Data;
using Game.Integration;

namespace Game.Pets.Screens;

public sealed class PetsTutorial() : PetsTabTutorial(TutorialType.Pets, "A pet wants to join you!")
{
    protected override bool IsTutorialRunFlagSet => SaveData.IsTowerTutorialDone;

    private static PetType Pet => PetShortcuts.Config.TutorialPetType;

    private static PetSummonButton SummonButton => Tab.PetSummonContainer.PetSummonButton;

    public override void SetTutorialDone()
    {
        base.SetTutorialDone();
        OmbreluxLogger.Current.PetsActivated();
    }

    protected override void ConstructTutorialStages()
    {
        base.ConstructTutorialStages();
        AddAction("Adds enough currency to summon pet", static () => PetsUtils.TopUp(CurrencyType.PetEgg, 1));
        // Has to come before the button step, or the tap would run the normal summon.
        AddAction("Overrides summon button to collect target pet", static () => SummonButton.OverrideOnClick(SummonTutorialPet));
        AddButton("Summons pet", static () => SummonButton, say: "Hatch your first egg!");
        AddDelayedButton("Exits pet collect dialog", static () => Tab.GetCoveringDialog<PetCollectDialog>().BackgroundRaycaster, 2.5f, 0.4f);
        // Checked while the list is built: a pet unlocked by then gets no inspect, unlock or equip
        // steps.
        if (PetShortcuts.Save.GetPetUnlockStatus(Pet) != PetUnlockStatus.Unlocked)
        {
            AddButton("Opens pet inspect dialog", static () => Tab.InventoryContainer.Reveal(Pet), 0.4f);
            AddButton("Unlocks pet", static () => Tab.GetCoveringDialog<PetInspectDialog>().UnlockButton, 0.4f, 0.1f, "Its eggs unlock the pet.");
            AddButton("Equips pet", static () => Tab.GetCoveringDialog<PetInspectDialog>().EquipButton, 0.2f, say: "Take it along on your runs!");
        }
    }

    private static void SummonTutorialPet()
    {
        // Cleared first, so the replacement serves a single tap.
        SummonButton.OverrideOnClick(null);
        // Pet and payment go through one grant, which uses up the egg that was topped up earlier.
        RewardGranter.Grant(static () =>
        {
            PetShortcuts.Save.CollectPet(Pet);
            CurrencyType.PetEgg.Pay(1);
        });
        Tab.OpenPetCollectDialog([Pet]);
    }
}
