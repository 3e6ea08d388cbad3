namespace Game.Hero;

/// <summary>Opens chests of levelled items.</summary>
public sealed class ItemChestController(HeroesSavedData data, HeroItemConfig config) : ChestCounter(data.BoughtChestDatas)
{
    public event Action<ChestData, List<HeroItem>>? OnChestUnlocked;

    /// <summary>What the next chest holds, for a tutorial that goes on to equip it. Null for a random item.</summary>
    public HeroItem? NextItem { get; set; }

    public List<HeroItem> CollectItems(ChestData chestData)
    {
        var items = CollectItem(chestData, config.GetRandomItem(chestData, GetBoughtChestCount(chestData)));
        ReportOpened(chestData);
        return items;
    }

    /// <summary>Opens the chest with a given item in it, and without a chest event on the bus.</summary>
    public List<HeroItem> CollectItem(ChestData chestData, HeroItem item)
    {
        HeroManager.Instance.ItemController.Collect(item);
        IncreaseBoughtChestCount(chestData);
        OnChestUnlocked?.Invoke(chestData, [item]);
        return [item];
    }
}
