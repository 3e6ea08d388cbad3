using System.Diagnostics.CodeAnalysis;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Hero;

/// <summary>Reads and writes the records of the mergeable items. Queries that the inventory makes while it scrolls are loops, because a closure would allocate.</summary>
public sealed class HeroItemV2SaveController(HeroItemV2PersistentData data, HeroItemConfig config)
{
    private static readonly HostEvent<Action<HeroItemV2>> _heroItemDataChanged = new();

    /// <summary>Raised when the player has more or fewer of an item.</summary>
    public static event Action<HeroItemV2> OnHeroItemDataChanged { add => _heroItemDataChanged.Add(value); remove => _heroItemDataChanged.Remove(value); }

    public int TotalCollectedUniqueItemCount => data.ItemInventory.Count;

    public List<HeroItemV2SavedData> GetAllItemsSaveData() => data.ItemInventory;

    public HeroItemV2SavedData? GetItemSavedData(SerializableGuid key)
    {
        foreach (var record in data.ItemInventory)
        {
            if (record.Key == key)
            {
                return record;
            }
        }

        return null;
    }

    public bool TryGetSavedData(SerializableGuid key, [NotNullWhen(true)] out HeroItemV2SavedData? record) => (record = GetItemSavedData(key)) != null;

    public bool IsExists(SerializableGuid key) => GetItemSavedData(key) != null;

    public bool TryGetSavedQualityData(SerializableGuid key, RarityQuality quality, [NotNullWhen(true)] out ItemSavedQualityData? entry) =>
        (entry = GetItemSavedData(key)?.ItemQualityDictionary.GetValueOrDefault(quality)) != null;

    public int GetCount(ItemQualityPair pair) => TryGetSavedQualityData(pair.Item.ItemKey, pair.Quality, out var entry) ? entry.CollectedCount : 0;

    public bool IsExistsForRarity(SerializableGuid key, RarityQuality quality) => TryGetSavedQualityData(key, quality, out var entry) && entry.CollectedCount > 0;

    public RarityQuality GetHighestUnlockedRarityQuality(SerializableGuid key)
    {
        var highest = RarityQuality.Unidentified;
        if (GetItemSavedData(key) is { } record)
        {
            foreach (var (quality, entry) in record.ItemQualityDictionary)
            {
                highest = entry.CollectedCount > 0 && quality > highest ? quality : highest;
            }
        }

        return highest;
    }

    public bool TryGetEquippedItemSavedData(HeroItemSlotType slotType, [NotNullWhen(true)] out HeroItemV2SavedData? record)
    {
        foreach (var saved in data.ItemInventory)
        {
            if (saved.EquipStatus.SlotType == slotType && config.GetItemV2(saved.Key) != null)
            {
                record = saved;
                return true;
            }
        }

        record = null;
        return false;
    }

    public ItemQualityPair? GetEquipped(HeroItemSlotType slotType) =>
        TryGetEquippedItemSavedData(slotType, out var record) ? new(config.GetItemV2(record.Key)!, record.EquipStatus.RarityQuality) : null;

    public bool IsAnyItemEquippedForSlot(HeroItemSlotType slotType) => TryGetEquippedItemSavedData(slotType, out _);

    public List<(HeroItemV2 Item, HeroItemV2SavedData Data)> GetAllDataForSlot(HeroItemSlotType slotType) =>
        [.. from record in data.ItemInventory let item = config.GetItemV2(record.Key) where item?.ItemSlotType == slotType select (item, record)];

    public bool IsAnyItemUnlockedForSlot(HeroItemSlotType slotType)
    {
        foreach (var record in data.ItemInventory)
        {
            if (config.GetItemV2(record.Key)?.ItemSlotType == slotType)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>In the order in which the items were first collected, which decides between two complete sets.</summary>
    public List<SerializableGuid> GetEquippedItemKeys() =>
        [.. from record in data.ItemInventory where record.EquipStatus.SlotType != HeroItemSlotType.Unequipped select record.Key];

    public void Add(ItemQualityPair pair)
    {
        data.ItemInventory.Add(HeroItemV2SavedData.CreateDefault(pair.Item.ItemKey, pair.Quality));
        _heroItemDataChanged.Listeners?.Invoke(pair.Item);
    }

    public void IncreaseCollectedCount(ItemQualityPair pair, int increaseCount)
    {
        if (TryGetSavedQualityData(pair.Item.ItemKey, pair.Quality, out var entry))
        {
            entry.CollectedCount += increaseCount;
        }
        else if (increaseCount > 0 && TryGetSavedData(pair.Item.ItemKey, out var record))
        {
            record.ItemQualityDictionary[pair.Quality] = ItemSavedQualityData.CreateDefault(increaseCount);
        }
        else
        {
            HeroReports.Log($"Missing save data for {pair.Item.ItemName}!");
            return;
        }

        _heroItemDataChanged.Listeners?.Invoke(pair.Item);
    }

    public void DecreaseCollectedCount(ItemQualityPair pair, int decreaseCount) => IncreaseCollectedCount(pair, -decreaseCount);

    public void SetItemAsEquipped(ItemQualityPair pair) =>
        GetItemSavedData(pair.Item.ItemKey)?.EquipStatus = HeroItemV2EquipStatus.CreateNewEquipStatus(pair.Item.ItemSlotType, pair.Quality);

    public void SetItemAsUnequipped(HeroItemV2 item) => GetItemSavedData(item.ItemKey)?.EquipStatus = HeroItemV2EquipStatus.Empty;

    public void TrySetItemNewUnlockToggle(SerializableGuid key, RarityQuality quality, bool status) =>
        GetItemSavedData(key)?.ItemQualityDictionary.GetValueOrDefault(quality)?.IsNewUnlock = status;
}
