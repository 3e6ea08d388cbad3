/*
 * Adds the route for levelled items: open the chest, then the weapon slot, then inspect and equip.
 * The targets are lambdas, so the screens are looked up when a stage asks for them and not while
 * the list is built.
 */
using Game.Data;

namespace Game.Hero.Screens;

/// <summary>Leads from the first chest to a worn levelled item.</summary>
public sealed class HeroTutorial() : BaseHeroTutorial(TutorialType.Hero)
{
    public override bool IsFeatureActive => !HeroManager.Instance.UseItemSets;

    private static DefaultHeroTabController Controller => (DefaultHeroTabController)HeroShortcuts.Tab.Controller;

    protected override void ConstructTutorialStages()
    {
        base.ConstructTutorialStages();
        AddChestStages(static () => Controller.Chests, 0.6f);
        AddButton("Opens weapon slot", static () => Controller.Display.ItemSlots[HeroManager.Instance.Config.FirstItemToUnlock.ItemSlotType].Button,
            say: "Give your hero his weapon.");
        AddButton("Opens item inspect dialog", static () => Controller.InventoryDialog.FirstCard, 0.5f);
        AddButton("Equips item", static () => HeroShortcuts.Tab.GetDialog<HeroItemInspectDialog>().EquipButton, 0.5f, say: EquipHint);
    }

    protected override void PrepareChest()
    {
        base.PrepareChest();
        // The weapon stage points at the slot of this same FirstItemToUnlock, so the chest and the
        // slot must keep using one item.
        HeroManager.Instance.ChestController.NextItem = HeroManager.Instance.Config.FirstItemToUnlock;
    }
}
