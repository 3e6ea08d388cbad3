/*
 * Leads the player to the pet build dialog and through a first reroll, once the build is unlocked.
 */
using Game.Data;

namespace Game.Pets.Screens;

public sealed class PetBuildTutorial() : PetsTabTutorial(TutorialType.PetBuild, "The pet build is open!")
{
    protected override bool IsTutorialRunFlagSet => PetShortcuts.Build.IsPetBuildUnlocked();

    protected override void ConstructTutorialStages()
    {
        base.ConstructTutorialStages();
        // The cost is read when this step runs, not when the list is built, and has to be covered
        // before the reroll button is reached.
        AddAction("Adds enough currency to reroll", static () => PetsUtils.TopUp(CurrencyType.PetBuildToken, PetShortcuts.Build.GetRerollCost()));
        AddButton("Opens pet build dialog", static () => Tab.HeaderButtons.BuildButton, 0);
        AddDelayedButton("Rerolls pet build", static () => Tab.GetCoveringDialog<PetBuildDialog>().PetBuildButton, 0.4f, scaleIn: true, say: "Roll bonuses for your whole army!");
    }
}
