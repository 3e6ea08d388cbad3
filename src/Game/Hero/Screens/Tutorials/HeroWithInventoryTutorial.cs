/*
 * Adds the route for item sets: from the inventory to the shop's chests, back through the menu,
 * then inspect and equip. It is active exactly when HeroTutorial is not, as both test UseItemSets.
 */
using Game.Data;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Leads to the first chest in the shop and back to wear its item.</summary>
public sealed class HeroWithInventoryTutorial() : BaseHeroTutorial(TutorialType.HeroWithInventory)
{
    public override bool IsFeatureActive => HeroManager.Instance.UseItemSets;

    private static HeroInventoryContainer Inventory => ((HeroTabV2Controller)HeroShortcuts.Tab.Controller).Inventory;

    protected override void ConstructTutorialStages()
    {
        base.ConstructTutorialStages();
        AddButton("Goes to chests", static () => Inventory.GoToChestsButton, 0.6f, say: "He needs gear from a chest!");
        // Yields null while another panel is active or the shop has no chest item; with several
        // chest items the first one is used.
        AddChestStages(static () => (UIManager.Instance.Navigation.ActivePanel as ShopPanel)?.ShopItems.OfType<ChestContainerShopItem>().FirstOrDefault()?.Chests, 1);
        AddMenuButton("Returns to hero panel", NavigationState.Hero, say: "Bring it to your hero.");
        AddButton("Opens item inspect dialog", static () => Inventory.List.FirstCard?.Button, 0.6f);
        AddButton("Equips item", static () => HeroShortcuts.Tab.GetDialog<HeroItemV2InspectDialog>().EquipButton, 0.5f, say: EquipHint);
    }
}
