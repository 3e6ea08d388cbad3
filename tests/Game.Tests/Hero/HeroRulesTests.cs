/*
 * Checks the hero item rules on the controllers themselves, with no taps except in the restore
 * popup test. Each test starts its own TestGame and reaches the managers through Heroes. Expected
 * values come either from fixed examples or from a second calculation on the data tables, as in
 * SumFromTables. Rolls and random actions are seeded, so a failure repeats on the next run.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;

namespace Game.Tests.Hero;

public sealed class HeroRulesTests
{
    /// <summary>
    /// Looked up on each use, so calls made after a restart go to the current instance.
    /// </summary>
    private static HeroManager Heroes => HeroManager.Instance;

    /// <summary>
    /// Applies eight rounds of 500 random actions to both kinds of items, then compares the totals
    /// kept by the stat controllers with a fresh sum from the saved items, and again after a
    /// restart. Errors that build up through equipping, levelling or merging would show as a
    /// difference.
    /// </summary>
    [Fact]
    public void StatTotalsEqualSumsFromTheTablesBeforeAndAfterARestart()
    {
        using var game = TestGame.Start();
        var random = new Random(7);
        for (int round = 0; round < 8; round++)
        {
            for (int step = 0; step < 500; step++)
            {
                // Item, pool entry, quality and action are drawn on each step whichever action
                // runs. Adding, removing or reordering a draw changes the whole sequence that
                // follows from the seed.
                var item = Heroes.ItemConfig.HeroItems[random.Next(24)];
                // The last 200 steps draw from a single set, so that its pieces often come
                // together and its bonus gets tested. Round 5, for example, uses ItemSets[1].
                var pool = step < 300 ? Heroes.ItemConfig.HeroItemsV2 : Heroes.ItemSetController.GetItemSetItems(Heroes.ItemConfig.ItemSets[round % 4]);
                var pair = new ItemQualityPair(pool[random.Next(pool.Count)], (RarityQuality)random.Next(3));
                Action[] actions =
                [
                    () => Heroes.ItemController.Collect(item), () => Heroes.ItemController.ToggleEquipped(item), () => Heroes.ItemController.TryToIncreaseLevel(item),
                    () => Heroes.ItemV2Controller.Collect(pair), () => Heroes.ItemV2Controller.ToggleEquipped(pair), () => Heroes.ItemV2Controller.TryToMergeItem(pair),
                ];
                // The outcome is ignored on purpose: actions on items that are not owned or cannot
                // be merged are part of the mix, and must leave the totals right too.
                actions[random.Next(actions.Length)]();
            }

            var running = Totals();
            // Float sums depend on the order of adding, hence the tolerance.
            Assert.Equal(SumFromTables(), running, static (a, b) => MathF.Abs(a - b) < 0.001f);
            DataManager.Instance.Save();
            game.Restart();
            // Guards against an empty comparison, as two lists of zeros would be equal as well.
            Assert.Contains(running, static total => total > 0);
            Assert.Equal(running, Totals(), static (a, b) => MathF.Abs(a - b) < 0.001f);
        }

        // Lists each controller's stats in turn, in enum order. SumFromTables must return its
        // values in the same order, because the lists are compared by position.
        static List<float> Totals() => [.. Heroes.StatsControllers.SelectMany(static source => Enum.GetValues<StatType>().Select(source.GetStat))];
    }

    /// <summary>
    /// Weights are percentages. With 100,000 rolls and a tolerance of 0.6 points, a weight of 20
    /// passes with 19,400 to 20,600 hits. The roll follows from the index, so the counts are the
    /// same on each run.
    /// </summary>
    [Fact]
    public void SeededRollsMatchTheChestsChances()
    {
        const int Rolls = 100_000;
        using var game = TestGame.Start();
        foreach (var chest in new[] { ChestData.Common, ChestData.Rare })
        {
            // A quality that was never rolled has no key here, and reading it below throws instead
            // of counting as zero.
            var counts = Enumerable.Range(100, Rolls).CountBy(index => Heroes.ItemConfig.GetRandomItemV2(chest, index).Quality).ToDictionary();
            Assert.All(chest.RaritySet.WeightedRarities, entry => Assert.Equal(entry.Weight, 100f * counts[entry.Rarity.Quality] / Rolls, 0.6f));
        }
    }

    /// <summary>
    /// Checks the rarity shares as above, then how often the owned item comes up among the rolls of
    /// its own rarity.
    /// </summary>
    [Fact]
    public void LevelledRollsMatchTheChestsChancesAndFavourOwnedItems()
    {
        const int Rolls = 100_000;
        using var game = TestGame.Start();
        var config = Heroes.ItemConfig;
        var owned = Heroes.Config.FirstItemToUnlock;
        Heroes.ItemController.Collect(owned);

        foreach (var chest in new[] { ChestData.Common, ChestData.Rare })
        {
            var items = Enumerable.Range(10, Rolls).Select(index => config.GetRandomItem(chest, index)).ToLookup(static item => item.Rarity);
            Assert.All(chest.RaritySet.WeightedRarities, entry => Assert.Equal(entry.Weight, 100f * items[entry.Rarity].Count() / Rolls, 0.6f));
            // A chest may not offer this rarity, and Average throws on an empty sequence.
            if (items.Contains(owned.Rarity))
            {
                float forced = config.ForceAlreadyUnlockedItemOnPurchasePercentage;
                float even = 1f / config.HeroItems.Count(item => item.Rarity == owned.Rarity);
                // The owned item is forced with one probability and otherwise has an even chance.
                // With a forced share of 0.5 and five items of the rarity, that makes 0.5 + 0.5 *
                // 0.2 = 0.6.
                Assert.Equal(forced + (1 - forced) * even, items[owned.Rarity].Average(item => item == owned ? 1f : 0), 0.01f);
            }
        }
    }

    /// <summary>
    /// Takes away the items a roll would normally pick: nothing above Uncommon is left in the first
    /// list, and the second holds only items with a minimum collect count above zero. The first
    /// roll must then fall back to Uncommon, and the second must still return an item from the
    /// list.
    /// </summary>
    [Fact]
    public void APaidChestGivesAnItemEvenIfNoneFitsTheRoll()
    {
        using var game = TestGame.Start();
        var config = new HeroItemConfig
        {
            HeroItems = Heroes.ItemConfig.HeroItems.FindAll(static item => item.Rarity.Quality <= RarityQuality.Uncommon),
            HeroItemsV2 = Heroes.ItemConfig.HeroItemsV2.FindAll(static item => item.MinimumItemCollectToAppear > 0),
        };

        Assert.Equal(RarityQuality.Uncommon, config.GetRandomItem(ChestData.Rare, 0).Rarity.Quality);
        Assert.Contains(config.GetRandomItemV2(ChestData.Rare, 0).Item, config.HeroItemsV2);
    }

    [Fact]
    public void SpareCopiesOfAFullyLevelledItemAreNoUpgrade()
    {
        using var game = TestGame.Start();
        var item = Heroes.Config.FirstItemToUnlock;
        Enumerable.Repeat(item, 200).ToList().ForEach(Heroes.ItemController.Collect);
        // Only this item is levelled, so the loop ends only if a fully levelled item with copies
        // to spare no longer counts as upgradeable.
        while (Heroes.ItemController.IsAnyItemUpgradeable())
        {
            Heroes.ItemController.TryToIncreaseLevel(item);
        }

        Assert.True(Heroes.ItemSaveController.GetItemSavedData(item.ItemKey) is { CollectedCount: > 100 } record && item.IsMaxLevel(record.Level));
    }

    /// <summary>
    /// Wears four pieces of one set, merges one of them while worn, then takes another off. The set
    /// bonus has to survive the merge and vanish with three pieces left.
    /// </summary>
    [Fact]
    public void TheFourthPieceActivatesASetAndMergingKeepsItEquipped()
    {
        using var game = TestGame.Start();
        var items = Heroes.ItemV2Controller;
        var set = Heroes.ItemConfig.ItemSets[0];
        var pieces = Heroes.ItemSetController.GetItemSetItems(set).Take(4).Select(static item => new ItemQualityPair(item, RarityQuality.Common)).ToList();
        foreach (var piece in pieces)
        {
            // Runs before each piece is added, so the set is seen inactive with zero, one, two and
            // three pieces worn.
            Assert.False(Heroes.ItemSetController.IsItemSetActive(set.Key));
            items.Collect(piece);
            items.ToggleEquipped(piece);
        }

        // The second copy is not enough for a merge; the third, collected below, is.
        items.Collect(pieces[0]);
        Assert.False(items.TryToMergeItem(pieces[0]));
        items.Collect(pieces[0]);
        Assert.True(items.TryToMergeItem(pieces[0]));
        Assert.True(items.IsEquipped(pieces[0] with { Quality = RarityQuality.Uncommon }));
        // The set is still complete although one of its pieces is now Uncommon and the others
        // Common.
        Assert.Equal(0.12f, Heroes.ItemSetStatsController.GetStat(StatType.FireRate));

        items.ToggleEquipped(pieces[1]);
        Assert.Empty(Heroes.ItemSetStatsController.GetAllStatModifications());
    }

    /// <summary>
    /// Completes two sets at once by lowering the threshold to three and splitting the slots
    /// between them. The set worn first stands second in the config, so config order alone would
    /// pick the wrong one.
    /// </summary>
    [Fact]
    public void OfTwoCompleteSetsTheOneCollectedFirstIsActive()
    {
        using var game = TestGame.Start();
        var config = new HeroItemConfig { HeroItemsV2 = Heroes.ItemConfig.HeroItemsV2, ItemSets = Heroes.ItemConfig.ItemSets, CountToActivateHeroItemSet = 3 };
        var sets = new HeroItemSetController(
            Heroes.ItemSetStatsController, ItemSetRecord.Current, Heroes.ItemV2Controller, Heroes.ItemV2SaveController, config);
        var first = sets.GetItemSetItems(config.ItemSets[1]);
        var second = sets.GetItemSetItems(config.ItemSets[0]);
        foreach (var item in first.Where(IsJewelleryOrBoot).Concat(second.Where(static item => !IsJewelleryOrBoot(item))))
        {
            Heroes.ItemV2Controller.Collect(new(item, RarityQuality.Common));
            Heroes.ItemV2Controller.ToggleEquipped(new(item, RarityQuality.Common));
        }

        // This controller was built by the test, so it is told to work out the active set before
        // it is asked.
        sets.RefreshActiveItemSet();
        Assert.True(sets.IsItemSetActive(config.ItemSets[1].Key));

        // Relies on the enum order: Boot and the slots after it go to the first set, the slots
        // before it to the second.
        static bool IsJewelleryOrBoot(HeroItemV2 item) => item.ItemSlotType >= HeroItemSlotType.Boot;
    }

    /// <summary>
    /// A chest takes one whole key or else 60 diamonds. A part of a key pays for nothing and is
    /// kept: 0.6 keys with 60 diamonds opens a chest and leaves 0.6 and 0, while 59 diamonds open
    /// none. Opening all spends whole keys only, so 2.5 keys give two chests and leave the diamonds
    /// alone.
    /// </summary>
    [Theory]
    [InlineData(2, 100, false, 1, 100, 1)]
    [InlineData(0.6f, 60, false, 0.6f, 0, 1)]
    [InlineData(0.6f, 59, false, 0.6f, 59, 0)]
    [InlineData(2.5f, 100, true, 0.5f, 100, 2)]
    public void ChestsCostWholeKeysBeforeDiamonds(float keys, float diamonds, bool opensAll, float keysLeft, float diamondsLeft, int opened)
    {
        using var game = TestGame.Start();
        var wallet = CurrencyManager.Instance;
        wallet.SetCurrency(new(CurrencyType.CommonKey, keys));
        wallet.SetCurrency(new(CurrencyType.Diamond, diamonds));
        if (opensAll)
        {
            ChestPurchase.PurchaseAllWithKeys(ChestData.Common);
        }
        else
        {
            ChestPurchase.TryPurchaseChest(ChestData.Common);
        }

        Assert.Equal(
            (keysLeft, diamondsLeft, opened),
            (wallet.GetCurrencyAmount(CurrencyType.CommonKey), wallet.GetCurrencyAmount(CurrencyType.Diamond), Heroes.ChestV2Controller.GetTotalBoughtChestCount()));
    }

    /// <summary>
    /// Records the events in the order they arrive. Each of the six chests sends its item first and
    /// then itself; the merge of a worn item sends another equip before the merge.
    /// </summary>
    [Fact]
    public void QuestsHearOfEachItemBeforeItsChestAndOfAWornMergeLast()
    {
        using var game = TestGame.Start();
        List<string> heard = [];
        EventBusManager.Listen<HeroEventContext>(
            context => heard.Add(context.HeroChestOperation.Opened ? "Chest" : context.HeroItemV2Operation.Operation.ToString()));

        // Index 1 must be the item that came three times, or the merge below would fail and send
        // nothing.
        var pair = Heroes.ChestV2Controller.CollectItems(ChestData.Common, 6)[1]; // the first six chests hold three of the same item
        Heroes.ItemV2Controller.ToggleEquipped(pair);
        Heroes.ItemV2Controller.TryToMergeItem(pair);

        Assert.Equal("Collect Chest Collect Chest Collect Chest Collect Chest Collect Chest Collect Chest Equiped Equiped Merged", string.Join(' ', heard));
    }

    /// <summary>
    /// Buys a chest through ChestController, restarts to get the popup and claims the key. A kill
    /// straight after the claim must not bring the offer back.
    /// </summary>
    [Fact]
    public void TheRestorePopupRefundsKeysOnce()
    {
        using var game = TestGame.Start(era: 3, offerPopups: true);
        Assert.False(Heroes.CanRestoreHeroKeys());
        Heroes.ChestController.IncreaseBoughtChestCount(ChestData.Rare);
        game.Restart();
        game.Wait(2);

        game.Tap(game.Find<HeroRestorePopup>().ClaimButton);
        game.RestartAfterKill();
        game.Wait(2);

        Assert.Null(Scenes.Find<HeroRestorePopup>());
        Assert.False(Heroes.RestoreKeys(ChestData.Common, ChestData.Rare));
        // Read after the second RestoreKeys call, so it also shows that the refused call added no
        // key.
        Assert.Equal(1, ChestPurchase.GetKeyCount(ChestData.Rare));
    }

    /// <summary>What each of the four stat sources must hold, worked out from the saved items alone.</summary>
    private static List<float> SumFromTables()
    {
        var config = Heroes.ItemConfig;
        var owned = HeroesSavedData.Current.ItemInventory.Select(record => (Item: config.GetItem(record.ItemKey)!, Record: record)).ToList();
        // The quality comes from the equip status, since copies of the same item can be owned in
        // several qualities.
        var worn = Heroes.ItemV2SaveController.GetAllItemsSaveData().Where(static record => record.EquipStatus.SlotType != HeroItemSlotType.Unequipped)
            .Select(record => (Item: config.GetItemV2(record.Key)!, Quality: record.EquipStatus.RarityQuality)).ToList();
        // The order must match Heroes.StatsControllers. Buffs of the levelled items count when
        // worn, while their passive buffs count as soon as the item is owned; levels start at 1,
        // hence the index Level - 1. A worn V2 item gives the base value of its own quality only,
        // but the rarity bonus of each quality up to it: a Rare one adds the Common, Uncommon and
        // Rare bonuses.
        IEnumerable<(StatType Type, float Value)>[] sources =
        [
            from entry in owned
            where entry.Record.EquippedItemSlotType != HeroItemSlotType.Unequipped
            from buff in entry.Item.ItemBuffs[entry.Record.Level - 1]
            select (buff.HeroItemBuff.StatType, buff.Value),
            from entry in owned from buff in entry.Item.ItemPassiveBuffs[entry.Record.Level - 1] select (buff.HeroItemBuff.StatType, buff.Value),
            from set in config.ItemSets
            where worn.Count(entry => entry.Item.HeroItemSet == set) >= config.CountToActivateHeroItemSet
            from stat in set.StatModifications
            select (stat.StatType, stat.Value),
            worn.Select(static entry => (entry.Item.BaseStatType, entry.Item.StatModifications[entry.Quality].BaseStatValue)).Concat(
                from entry in worn
                from row in entry.Item.StatModifications
                where row.Key <= entry.Quality
                select (row.Value.RarityStatModification.StatType, row.Value.RarityStatModification.Value)),
        ];
        // Stats that a source does not touch sum to zero, so each source yields one value per
        // StatType.
        return [.. from source in sources from type in Enum.GetValues<StatType>() select source.Where(stat => stat.Type == type).Sum(static stat => stat.Value)];
    }
}
