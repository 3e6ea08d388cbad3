/*
 * Queues the opening stages of a hero tutorial and supplies the chest stages as a helper. A
 * subclass runs the base ConstructTutorialStages first, then calls AddChestStages where its own
 * route reaches a chest.
 */
using Game.Data;
using Game.Tutorials;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The stages that the tutorials of both item generations share.</summary>
public abstract class BaseHeroTutorial(TutorialType tutorialType) : BaseTutorial(tutorialType)
{
    protected const string EquipHint = "Equip it to make him stronger!";

    protected override void ConstructTutorialStages()
    {
        AddAction("Focuses hero tab and gives a key", () =>
        {
            HeroManager.Instance.TryToUnlockHero();
            PrepareChest();
            HeroShortcuts.Tab.Select();
        });
        AddMenuButton("Opens hero panel", NavigationState.Hero, say: "A hero has joined your crowd!");
    }

    protected virtual void PrepareChest() => ChestPurchase.PrepareTutorialChest();

    /// <summary>
    /// The container is looked up through a function because it may not exist while the stages are
    /// being built; a null container gives a null button.
    /// </summary>
    protected void AddChestStages(Func<ChestContainer?> chests, float highlight)
    {
        AddButton("Opens common chest", () => chests()?.CommonChestButton, highlight, say: "Use your key to open a chest!");
        AddDelayedButton("Exits chest opening panel", static () => UIManager.Instance.GetDialog<HeroChestOpeningPanel>().ExitButton, HeroChestOpeningPanel.Seconds + 0.5f, 0.3f);
    }
}
