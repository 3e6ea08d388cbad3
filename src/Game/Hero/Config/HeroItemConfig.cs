using Engine;
using Game.Core;
using Game.Data;

namespace Game.Hero;

/// <summary>The catalogue of items and sets, and the rolls of the chests.</summary>
[WarmUp("hero/items")]
public sealed class HeroItemConfig
{
    public List<HeroItem> HeroItems = [];
    public List<int> ItemCountsToLevelUp = [];

    /// <summary>Chance, from 0 to 1, that a chest picks among the levelled items already collected.</summary>
    public float ForceAlreadyUnlockedItemOnPurchasePercentage;
    public List<HeroItemV2> HeroItemsV2 = [];
    public int CountToActivateHeroItemSet = 4;
    public int CountToMergeItems = 3;
    public List<HeroItemSet> ItemSets = [];

    /// <summary>The set that the results screen names while it is active.</summary>
    public HeroItemSet CollectorsSet = null!;
    public List<InitialChestUnlocks> InitialChestUnlocksList = [];

    public static HeroItemConfig Current => Tables.Get<HeroItemConfig>("hero/items");

    public int GetItemCountToLevelUp(int level) => ItemCountsToLevelUp.GetItemInRange(level - 1);

    public HeroItem? GetItem(SerializableGuid key) => HeroItems.Find(item => item.ItemKey == key);

    public HeroItemV2? GetItemV2(SerializableGuid key) => HeroItemsV2.Find(key, static (item, key) => item.ItemKey == key);

    public HeroItemSet? GetItemSet(SerializableGuid key) => ItemSets.Find(key, static (set, key) => set.Key == key);

    /// <summary>The chest is already paid for, so a rarity without items falls back to the nearest lower one.</summary>
    public HeroItem GetRandomItem(ChestData chestData, int chestPurchasedCount)
    {
        var rolled = chestData.RaritySet.GetRandomRarity(chestPurchasedCount).Quality;
        var qualities = HeroItems.Select(static item => item.Rarity.Quality);
        var quality = qualities.Where(other => other <= rolled).DefaultIfEmpty(qualities.Min()).Max();
        if (quality != rolled)
        {
            HeroReports.Log($"Hero Item config doesn't have a item with {rolled} quality!");
        }

        var group = HeroItems.FindAll(item => item.Rarity.Quality == quality);
        bool prefersOwned = Rng.Shared.NextFloat() <= ForceAlreadyUnlockedItemOnPurchasePercentage;
        return Pick(group, item => !prefersOwned || HeroManager.Instance.ItemSaveController.IsExists(item.ItemKey));
    }

    public ItemQualityPair GetRandomItemV2(ChestData chestData, int chestPurchasedCount)
    {
        var first = InitialChestUnlocksList.Find(entry => entry.ChestData == chestData)?.Items.ElementAtOrDefault(chestPurchasedCount);
        if (first is { Quality: not RarityQuality.Unidentified })
        {
            return new(first.Item, first.Quality);
        }

        int total = HeroManager.Instance.ChestV2Controller.GetTotalBoughtChestCount();
        var quality = chestData.RaritySet.GetRandomRarity(chestPurchasedCount).Quality;
        return new(Pick(HeroItemsV2, item => item.MinimumItemCollectToAppear <= total), quality);
    }

    /// <summary>Picks among the preferred items, or among all if there are none.</summary>
    private static T Pick<T>(List<T> items, Predicate<T> isPreferred)
    {
        var group = items.FindAll(isPreferred) is { Count: > 0 } preferred ? preferred : items;
        return group[Rng.Shared.NextInt(group.Count)];
    }
}
