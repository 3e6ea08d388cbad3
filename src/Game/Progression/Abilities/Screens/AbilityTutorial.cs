using Game.Data;
using Game.Tutorials;
using Game.Ui;

namespace Game.Progression.Screens;

public sealed class AbilityTutorial() : BaseTutorial(TutorialType.Ability)
{
    public override bool IsFeatureActive => AbilityManager.UseAbility;

    protected override void ConstructTutorialStages()
    {
        var tab = UIManager.Instance.Navigation.GetTab<AbilityTab>() ?? throw new InvalidOperationException("Missing ability tab!");
        AddAction("Focuses ability tab", tab.Select);
        AddAction("Set price to free", tab.SetPurchaseButtonFree);
        AddMenuButton("Open cards panel", NavigationState.Cards, complete: 1, say: "Abilities make you stronger in every era!");
        AddButton("Purchase ability", () => tab.PurchaseButtons?.PurchaseButton, say: "The first upgrade is free!");
        AddDelayedButton("Exits upgrade panel", () => tab.UpgradePanel.ExitButton, 1.6f, complete: 0.2f);
    }
}
