/*
 * Supplies the opening steps that derived tutorials share: select the hero tab, open the hero
 * panel with the news text, then open the pets tab. A derived class calls the base method first
 * and appends its own steps.
 */
using Game.Data;
using Game.Tutorials;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>A tutorial that begins by leading the player to the pets tab.</summary>
public abstract class PetsTabTutorial(TutorialType tutorialType, string news) : BaseTutorial(tutorialType)
{
    public override bool IsFeatureActive => PetsManager.Instance.IsActive;

    protected static PetsTab Tab => PetShortcuts.Tab;

    protected override void ConstructTutorialStages()
    {
        AddAction("Auto focuses hero tab", static () =>
        {
            // Without a hero tab this step does nothing.
            if (UIManager.Instance.Navigation.GetTab(NavigationState.Hero) is { } heroTab)
            {
                heroTab.Select();
            }
        });
        AddMenuButton("Opens hero panel", NavigationState.Hero, say: news);
        AddButton("Opens pets tab", static () => Tab.TabButton, 0.8f, 0.4f);
    }
}
