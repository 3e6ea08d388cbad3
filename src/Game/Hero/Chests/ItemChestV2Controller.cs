namespace Game.Hero;

/// <summary>Opens chests of mergeable items.</summary>
public sealed class ItemChestV2Controller(HeroItemV2PersistentData data, HeroItemConfig config) : ChestCounter(data.BoughtChestDatas)
{
    /// <summary>The flag is true if several chests were opened at once.</summary>
    public event Action<ChestData, List<ItemQualityPair>, bool>? OnChestUnlocked;

    public List<ItemQualityPair> CollectItems(ChestData chestData)
    {
        List<ItemQualityPair> pairs = [Open(chestData)];
        OnChestUnlocked?.Invoke(chestData, pairs, false);
        ReportOpened(chestData);
        return pairs;
    }

    public List<ItemQualityPair> CollectItems(ChestData chestData, int count)
    {
        List<ItemQualityPair> pairs = [];
        for (int i = 0; i < count; i++)
        {
            pairs.Add(Open(chestData));
            ReportOpened(chestData);
        }

        OnChestUnlocked?.Invoke(chestData, pairs, true);
        return pairs;
    }

    private ItemQualityPair Open(ChestData chestData)
    {
        var pair = config.GetRandomItemV2(chestData, GetBoughtChestCount(chestData));
        HeroManager.Instance.ItemV2Controller.Collect(pair);
        IncreaseBoughtChestCount(chestData);
        return pair;
    }
}
