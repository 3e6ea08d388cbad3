/*
 * Checks what the hero tab shows and does: sorting, equipping, card reuse, levelling and the dots
 * for new items. Tests put items into the save through the controllers or HeroSaves first and open
 * the tab afterwards, then read its views or tap them. The waits between taps let dialogs open and
 * lists settle. Most tests use Start, which turns item sets on; the levelling test turns them off
 * and so works with the other inventory dialogs.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Hero;

public sealed class HeroTabTests
{
    private static HeroItemV2Controller Items => HeroManager.Instance.ItemV2Controller;

    private static HeroTab Tab => UIManager.Instance.Navigation.GetTab<HeroTab>()!;

    /// <summary>
    /// The cast holds only while the tab runs the V2 controller, so the test with use_item_sets off
    /// must not use this.
    /// </summary>
    private static InventoryList List => ((HeroTabV2Controller)Tab.Controller).Inventory.List;

    [Fact]
    public void SlotListShowsEveryCopyByQualityThenName()
    {
        using var game = Start();
        var helmets = HeroItemConfig.Current.HeroItemsV2.Where(static item => item.ItemSlotType == HeroItemSlotType.Helmet).OrderBy(static item => item.ItemName).ToList();
        // Higher quality comes first, then the name decides, and identical copies each get a card
        // of their own.
        ItemQualityPair[] expected =
            [new(helmets[0], RarityQuality.Rare), new(helmets[0], RarityQuality.Rare), new(helmets[1], RarityQuality.Rare), new(helmets[0], RarityQuality.Common)];
        // Collected back to front, so a list that merely kept the order of collecting would fail.
        Enumerable.Reverse(expected).ToList().ForEach(Items.Collect);

        Assert.Equal(expected, Assert.Single(InventorySection.Of(ItemFilterType.Helmet)).Cards);
        Assert.Equal(2, InventorySection.Of(ItemFilterType.ItemSet).Sum(static section => section.Cards.Count));
        // A filter without items gives no section at all, not an empty one.
        Assert.Empty(InventorySection.Of(ItemFilterType.Ring));
    }

    /// <summary>
    /// Equips two identical copies one after the other. The second tap reaches a pair that is
    /// already worn and must not take it off, and just one of the two cards may be marked as worn.
    /// </summary>
    [Fact]
    public void EquippingASpareCopyLeavesTheItemOn()
    {
        using var game = Start();
        var pair = new ItemQualityPair(HeroItemConfig.Current.HeroItemsV2.First(), RarityQuality.Common);
        Items.Collect(pair);
        Items.Collect(pair);
        UIManager.Instance.Navigation.SlideTo(NavigationState.Hero);
        game.Wait(1.5f);

        foreach (int copy in (int[])[0, 1])
        {
            // The list keeps inactive cards among its children, which would upset the index.
            game.Tap(List.Children.OfType<InventoryItemView>().Where(static view => view.Active).ElementAt(copy).Button);
            game.Wait(0.6f);
            game.Tap(Tab.GetDialog<HeroItemV2InspectDialog>().EquipButton);
            game.Wait(0.6f);
            Assert.True(Items.IsEquipped(pair));
        }

        Assert.False(Items.IsNewUnlock(pair));
        Assert.Single(List.Children.OfType<InventoryItemView>(), static view => view.IsEquippedViewStatus);
    }

    /// <summary>
    /// Twenty items with 25 copies each make 500 cards. The test scrolls through all of them while
    /// the number of card objects stays between 30 and 60, which is possible only if cards are
    /// reused.
    /// </summary>
    [Fact]
    public void FiveHundredItemsShareOneScreenfulOfCards()
    {
        using var game = Start();
        HeroItemConfig.Current.HeroItemsV2.Take(20).ToList().ForEach(static item => HeroSaves.Collect(item, RarityQuality.Rare, 25));
        UIManager.Instance.Navigation.SlideTo(NavigationState.Hero);
        game.Wait(1);
        var sheet = game.Find<HeroPanelScrollRect>();
        // Positions stand for the cards shown, because the same view turns up again at other
        // places.
        var seen = new HashSet<Vector2>();

        for (int step = 0; step < 70; step++)
        {
            seen.UnionWith(List.Children.OfType<InventoryItemView>().Where(static view => view.Active).Select(static view => view.Position));
            // A larger step could jump over rows between two samples, and their positions would be
            // missing from the count.
            sheet.ChangeHeight(310);
            game.Wait(0.02f);
        }

        Assert.Equal(500, seen.Count);
        Assert.InRange(List.Children.OfType<InventoryItemView>().Count(), 30, 60);
    }

    /// <summary>
    /// Collects two copies more than the first upgrade costs and levels up by taps. One spare copy
    /// is left at level 2, too few for another upgrade.
    /// </summary>
    [Fact]
    public void ALevelledItemIsUpgradedOnceForEachSetOfCopies()
    {
        using var game = TestGame.Start(era: 3, remote: new() { ["use_item_sets"] = "false" });
        var item = HeroManager.Instance.Config.FirstItemToUnlock;
        Enumerable.Repeat(item, 2 + HeroItemConfig.Current.GetItemCountToLevelUp(1)).ToList().ForEach(HeroManager.Instance.ItemController.Collect);
        UIManager.Instance.Navigation.SlideTo(NavigationState.Hero);
        game.Wait(1);

        // Each target is looked up only when its turn comes, since the dialogs are filled by the
        // tap before.
        Func<Element>[] taps =
        [
            () => Tab.Controller.Display.ItemSlots[item.ItemSlotType].Button, () => Tab.GetDialog<HeroItemInventoryDialog>().FirstCard!,
            () => Tab.GetDialog<HeroItemInspectDialog>().LevelUpButton,
        ];
        foreach (var target in taps)
        {
            game.Tap(target());
            game.Wait(0.6f);
        }

        Assert.False(Tab.GetDialog<HeroItemInspectDialog>().LevelUpButton.Interactable);
        game.RestartAfterKill();
        // A missing record gives (0, 0), which fails the comparison without a null error.
        Assert.Equal((2, 1), HeroManager.Instance.ItemSaveController.GetItemSavedData(item.ItemKey) is { } record ? (record.Level, record.CollectedCount) : default);
    }

    /// <summary>
    /// Compares two helmets with the same base stat, so that quality decides which is better:
    /// Common loses against the worn Rare one, Epic wins.
    /// </summary>
    [Fact]
    public void ANewItemHasADotOnlyIfItIsBetterThanTheWornOne()
    {
        using var game = Start();
        var helmets = HeroItemConfig.Current.HeroItemsV2.FindAll(static item => item is { ItemSlotType: HeroItemSlotType.Helmet, BaseStatType: StatType.HeroFireRateMultiplier });
        var worn = new ItemQualityPair(helmets[0], RarityQuality.Rare);
        Items.Collect(worn);
        Items.ToggleEquipped(worn);
        // Clears the new mark of the worn helmet, so a dot can come only from the other one.
        Items.Inspected(worn);
        Items.Collect(new(helmets[1], RarityQuality.Common));
        Assert.False(InventorySection.HasNewItems(ItemFilterType.Helmet));

        var better = new ItemQualityPair(helmets[1], RarityQuality.Epic);
        Items.Collect(better);
        Assert.True(InventorySection.HasNewItems(ItemFilterType.Helmet));

        UIManager.Instance.Navigation.SlideTo(NavigationState.Hero);
        game.Wait(1);
        ((HeroTabV2Controller)Tab.Controller).InitItemV2Inspector(better, equippedViewStatus: false);
        game.Wait(0.6f);
        Assert.Contains(game.VisibleTexts, static text => text.StartsWith("Now worn: ", StringComparison.Ordinal));
    }

    private static TestGame Start() => TestGame.Start(era: 3, remote: new() { ["use_item_sets"] = "true" });
}
