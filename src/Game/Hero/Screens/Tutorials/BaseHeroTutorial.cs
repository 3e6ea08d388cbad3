using Game.Data;
using Game.Tutorials;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The stages that the tutorials of both item generations share.</summary>
public abstract class BaseHeroTutorial(TutorialType tutorialType) : BaseTutorial(tutorialType)
{
    protected override void ConstructTutorialStages()
    {
        AddAction("Focuses hero tab and gives a key", () =>
        {
            HeroManager.Instance.TryToUnlockHero();
            PrepareChest();
            HeroShortcuts.Tab.Select();
        });
        AddMenuButton("Opens hero panel", NavigationState.Hero);
    }

    protected virtual void PrepareChest() => ChestPurchase.PrepareTutorialChest();

    protected void AddChestStages(Func<ChestContainer?> chests, float highlight)
    {
        AddButton("Opens common chest", () => chests()?.CommonChestButton, highlight);
        AddDelayedButton("Exits chest opening panel", static () => UIManager.Instance.GetDialog<HeroChestOpeningPanel>().ExitButton, HeroChestOpeningPanel.Seconds + 0.5f, 0.3f);
    }
}
