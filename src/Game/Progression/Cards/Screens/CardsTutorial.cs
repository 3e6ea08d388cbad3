using Game.Data;
using Game.Tutorials;
using Game.Ui;

namespace Game.Progression.Screens;

public sealed class CardsTutorial() : BaseTutorial(TutorialType.Cards)
{
    public override bool IsFeatureActive => !AbilityManager.UseAbility;

    protected override void ConstructTutorialStages()
    {
        var tab = UIManager.Instance.Navigation.GetTab<CardsTab>() ?? throw new InvalidOperationException("Missing cards tab!");
        AddAction("Focuses Cards Tab", tab.Select);
        AddAction("Set price to free", CardsTab.SetDiamondToPurchaseMinimum2Cards);
        AddMenuButton("Open cards panel", NavigationState.Cards, complete: 1, say: "Cards make you stronger in every era!");
        AddButton("Purchase card", () => tab.CardPurchaseButtonsContainer?.PurchaseButton, say: "Open your first pack!");
        AddDelayedButton("Exits card collect panel", () => tab.CardCollectDialog.ExitButton, 2.5f, complete: 0.2f);
    }
}
