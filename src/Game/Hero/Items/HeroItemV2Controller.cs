using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Hero;

/// <summary>The rules of the mergeable items. What the player decides is saved at once, and a collected item with its chest.</summary>
public sealed class HeroItemV2Controller(HeroItemV2SaveController save, HeroItemV2StatsController stats, HeroItemConfig config)
{
    private static readonly HostEvent<Action<HeroItemV2>> _heroItemCollected = new();
    private static readonly HostEvent<Action<HeroItemV2SlotChangeParams>> _heroItemSlotChanged = new();
    private static readonly HostEvent<Action<ItemQualityPair>> _heroItemInspected = new();

    public static event Action<HeroItemV2> OnHeroItemCollected { add => _heroItemCollected.Add(value); remove => _heroItemCollected.Remove(value); }

    public static event Action<HeroItemV2SlotChangeParams> OnHeroItemSlotChanged { add => _heroItemSlotChanged.Add(value); remove => _heroItemSlotChanged.Remove(value); }

    public static event Action<ItemQualityPair> OnHeroItemInspected { add => _heroItemInspected.Add(value); remove => _heroItemInspected.Remove(value); }

    public string ColorStringWithRarity(string text, RarityQuality quality) =>
        RarityVisualsConfig.Current.TryGetRarity(quality, out var rarity) ? text.Color(rarity.Color) : text;

    public string GetRarityLogString(RarityQuality quality) => ColorStringWithRarity(quality.ToString(), quality);

    public bool IsEquipped(ItemQualityPair pair) => IsEquippedAnyRarity(pair.Item) && save.GetItemSavedData(pair.Item.ItemKey)!.EquipStatus.RarityQuality == pair.Quality;

    public bool IsEquippedAnyRarity(HeroItemV2 item) => save.GetItemSavedData(item.ItemKey)?.EquipStatus.SlotType == item.ItemSlotType;

    public bool IsNewUnlock(ItemQualityPair pair) => save.TryGetSavedQualityData(pair.Item.ItemKey, pair.Quality, out var entry) && entry.IsNewUnlock;

    public bool IsNewUnlockAnyRarity(HeroItemV2 item)
    {
        if (save.GetItemSavedData(item.ItemKey) is { } record)
        {
            foreach (var (_, entry) in record.ItemQualityDictionary)
            {
                if (entry.IsNewUnlock)
                {
                    return true;
                }
            }
        }

        return false;
    }

    public bool IsMergeable(ItemQualityPair pair) => IsMergeable(pair.Item, pair.Quality, save.GetCount(pair));

    public bool IsMergeableAnyRarity(HeroItemV2 item)
    {
        if (save.GetItemSavedData(item.ItemKey) is { } record)
        {
            foreach (var (quality, entry) in record.ItemQualityDictionary)
            {
                if (IsMergeable(item, quality, entry.CollectedCount))
                {
                    return true;
                }
            }
        }

        return false;
    }

    public List<ItemQualityPair> GetAllMergeables() =>
        [.. save.GetAllItemsSaveData().Select(record => config.GetItemV2(record.Key)).OfType<HeroItemV2>().SelectMany(GetPairs).Where(IsMergeable)];

    public bool IsAnyItemMergeable() => config.HeroItemsV2.Exists(this, static (item, items) => items.IsMergeableAnyRarity(item));

    public void Collect(ItemQualityPair pair)
    {
        if (save.IsExists(pair.Item.ItemKey))
        {
            save.IncreaseCollectedCount(pair, 1);
        }
        else
        {
            save.Add(pair);
        }

        _heroItemCollected.Listeners?.Invoke(pair.Item);
        OmbreluxLogger.Current.HeroItemPurchased(save.TotalCollectedUniqueItemCount, pair.Quality);
        HeroReports.Log($"{pair.Item.ItemName}({GetRarityLogString(pair.Quality)}) collected!");
        HeroReports.Raise(itemV2: new(pair.Item, ItemOperation.Collect));
    }

    public void ToggleEquipped(ItemQualityPair pair)
    {
        if (!save.IsExistsForRarity(pair.Item.ItemKey, pair.Quality))
        {
            HeroReports.Log($"There is no saved data for {pair.Item.ItemName} and {GetRarityLogString(pair.Quality)}, can't equip!");
            return;
        }

        RewardGranter.Grant(() =>
        {
            bool wasEquipped = IsEquipped(pair);
            UnequipCurrentlyEquippedItemForSlot(pair.Item.ItemSlotType);
            if (!wasEquipped)
            {
                Equip(pair);
            }

            HeroManager.Instance.ItemSetController.RefreshActiveItemSet();
        });
    }

    public void UnequipCurrentlyEquippedItemForSlot(HeroItemSlotType slotType)
    {
        if (save.GetEquipped(slotType) is { } pair)
        {
            Unequip(pair);
        }
    }

    /// <summary>The slot must be free; <see cref="ToggleEquipped"/> sees to that and to the item sets.</summary>
    public void Equip(ItemQualityPair pair)
    {
        save.SetItemAsEquipped(pair);
        stats.ApplyStats(pair);
        _heroItemSlotChanged.Listeners?.Invoke(new(pair.Item, pair.Quality, HeroItemSlotChangeStatus.Equip));
        HeroReports.Log($"{"Equipped".Green()} {ColorStringWithRarity(pair.Item.ItemName, pair.Quality)}");
        HeroReports.Raise(itemV2: new(pair.Item, ItemOperation.Equiped));
    }

    public void Unequip(ItemQualityPair pair)
    {
        if (IsEquipped(pair))
        {
            save.SetItemAsUnequipped(pair.Item);
            stats.RevertStats(pair);
            _heroItemSlotChanged.Listeners?.Invoke(new(pair.Item, pair.Quality, HeroItemSlotChangeStatus.Unequip));
            HeroReports.Log($"{"Unequipped".Red()} {ColorStringWithRarity(pair.Item.ItemName, pair.Quality)}");
        }
    }

    public bool TryToMergeItem(ItemQualityPair pair)
    {
        bool isMergeable = IsMergeable(pair);
        if (isMergeable)
        {
            RewardGranter.Grant(() => MergeItem(pair));
        }

        return isMergeable;
    }

    /// <summary>Merges until nothing is left to merge.</summary>
    /// <returns>The merged pairs, in order.</returns>
    public List<ItemQualityPair> MergeAllItems() => RewardGranter.Grant(() =>
    {
        var merged = new List<ItemQualityPair>();
        while (GetAllMergeables() is { Count: > 0 } mergeables)
        {
            merged.AddRange(mergeables.Where(TryToMergeItem));
        }

        return merged;
    });

    public void Inspected(ItemQualityPair pair)
    {
        save.TrySetItemNewUnlockToggle(pair.Item.ItemKey, pair.Quality, false);
        _heroItemInspected.Listeners?.Invoke(pair);
    }

    private bool IsMergeable(HeroItemV2 item, RarityQuality quality, int count) => count >= config.CountToMergeItems && !item.IsMaxQuality(quality);

    private void MergeItem(ItemQualityPair pair)
    {
        bool wasEquipped = IsEquipped(pair);
        Unequip(pair);
        save.DecreaseCollectedCount(pair, config.CountToMergeItems);
        Inspected(pair);
        var next = pair.GetMerged();
        if (wasEquipped)
        {
            Equip(next);
        }

        save.IncreaseCollectedCount(next, 1);
        _heroItemSlotChanged.Listeners?.Invoke(new(next.Item, next.Quality, HeroItemSlotChangeStatus.LevelUp));
        HeroReports.Log($"{next.Item.ItemName} merged to {GetRarityLogString(next.Quality)}");
        OmbreluxLogger.Current.HeroItemMerged(next.Quality);
        HeroReports.Raise(itemV2: new(next.Item, ItemOperation.Merged));
    }

    private IEnumerable<ItemQualityPair> GetPairs(HeroItemV2 item) =>
        save.GetItemSavedData(item.ItemKey)?.ItemQualityDictionary.Keys.Select(quality => new ItemQualityPair(item, quality)) ?? [];
}
