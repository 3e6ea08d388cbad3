using Engine;
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Player;
using Game.Tests.Modes;

namespace Game.Tests.Hero;

public sealed class HeroRulesTests
{
    private static HeroManager Heroes => HeroManager.Instance;

    [Fact]
    public void RunningStatTotalsEqualThoseRebuiltAtTheNextStart()
    {
        using var game = TestGame.Start();
        var random = new Random(7);
        for (int round = 0; round < 3; round++)
        {
            for (int step = 0; step < 500; step++)
            {
                var item = Heroes.ItemConfig.HeroItems[random.Next(12)];
                var pair = new ItemQualityPair(Heroes.ItemConfig.HeroItemsV2[random.Next(8)], (RarityQuality)random.Next(3));
                Action[] actions =
                [
                    () => Heroes.ItemController.Collect(item), () => Heroes.ItemController.ToggleEquipped(item), () => Heroes.ItemController.TryToIncreaseLevel(item),
                    () => Heroes.ItemV2Controller.Collect(pair), () => Heroes.ItemV2Controller.ToggleEquipped(pair), () => Heroes.ItemV2Controller.TryToMergeItem(pair),
                ];
                actions[random.Next(actions.Length)]();
            }

            var running = Totals();
            DataManager.Instance.Save();
            game.Restart();
            Assert.Contains(running, static total => total > 0);
            Assert.Equal(running, Totals(), static (a, b) => MathF.Abs(a - b) < 0.001f);
        }

        static List<float> Totals() => [.. Heroes.StatsControllers.SelectMany(static source => Enum.GetValues<StatType>().Select(source.GetStat))];
    }

    [Fact]
    public void SeededRollsMatchTheChestsChances()
    {
        const int Rolls = 100_000;
        using var game = TestGame.Start();
        foreach (var chest in new[] { ChestData.Common, ChestData.Rare })
        {
            var counts = Enumerable.Range(10, Rolls).CountBy(index => Heroes.ItemConfig.GetRandomItemV2(chest, index).Quality).ToDictionary();
            Assert.All(chest.RaritySet.WeightedRarities, entry => Assert.Equal(entry.Weight, 100f * counts[entry.Rarity.Quality] / Rolls, 0.6f));
        }
    }

    [Fact]
    public void TheFourthPieceActivatesASetAndMergingKeepsItEquipped()
    {
        using var game = TestGame.Start();
        var (items, set) = (Heroes.ItemV2Controller, Heroes.ItemConfig.ItemSets[0]);
        var pieces = Heroes.ItemSetController.GetItemSetItems(set).Take(4).Select(static item => new ItemQualityPair(item, RarityQuality.Common)).ToList();
        foreach (var piece in pieces)
        {
            Assert.False(Heroes.ItemSetController.IsItemSetActive(set.Key));
            items.Collect(piece);
            items.ToggleEquipped(piece);
        }

        items.Collect(pieces[0]);
        Assert.False(items.TryToMergeItem(pieces[0]));
        items.Collect(pieces[0]);
        Assert.True(items.TryToMergeItem(pieces[0]));
        Assert.True(items.IsEquipped(pieces[0] with { Quality = RarityQuality.Uncommon }));
        Assert.Equal(0.12f, Heroes.ItemSetStatsController.GetStat(StatType.FireRate));

        items.ToggleEquipped(pieces[1]);
        Assert.Empty(Heroes.ItemSetStatsController.GetAllStatModifications());
    }

    [Theory]
    [InlineData(2, 100, false, 1, 100, 1)]
    [InlineData(0.6f, 100, false, 0.6f, 0, 1)]
    [InlineData(0.6f, 99, false, 0.6f, 99, 0)]
    [InlineData(2.5f, 100, true, 0.5f, 100, 2)]
    public void ChestsCostWholeKeysBeforeDiamonds(float keys, float diamonds, bool opensAll, float keysLeft, float diamondsLeft, int opened)
    {
        using var game = TestGame.Start();
        var wallet = CurrencyManager.Instance;
        wallet.SetCurrency(new(CurrencyType.CommonKey, keys, GameMode.Unknown, CurrencyActionSource.None));
        wallet.SetCurrency(new(CurrencyType.Diamond, diamonds, GameMode.Unknown, CurrencyActionSource.None));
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

    [Fact]
    public void QuestsHearOfEachItemBeforeItsChestAndOfAWornMergeLast()
    {
        using var game = TestGame.Start();
        List<string> heard = [];
        EventBusManager.Instance.GetEventBus<HeroEventContext>().Register(new EventBinding<HeroEventContext>(
            context => heard.Add(context.HeroChestOperation.Opened ? "Chest" : context.HeroItemV2Operation.Operation.ToString())));

        var pair = Heroes.ChestV2Controller.CollectItems(ChestData.Common, 3)[0]; // the first three chests hold the same item
        Heroes.ItemV2Controller.ToggleEquipped(pair);
        Heroes.ItemV2Controller.TryToMergeItem(pair);

        Assert.Equal("Collect Chest Collect Chest Collect Chest Equiped Equiped Merged", string.Join(' ', heard));
    }

    [Fact]
    public void KeysAreRestoredOnce()
    {
        using var game = TestGame.Start();
        Assert.False(Heroes.CanRestoreHeroKeys());
        Heroes.ChestController.CollectItems(ChestData.Rare);
        Assert.True(Heroes.RestoreKeys(ChestData.Common, ChestData.Rare));
        Assert.False(Heroes.RestoreKeys(ChestData.Common, ChestData.Rare));
        Assert.Equal(1, ChestPurchase.GetKeyCount(ChestData.Rare));
    }
}
