using System.Diagnostics.CodeAnalysis;
using Game.Core;

namespace Game.Hero;

/// <summary>Reads and writes the records of the levelled items.</summary>
public sealed class HeroItemSaveController(HeroesSavedData data, HeroItemConfig config)
{
    public int TotalCollectedItemCount => data.ItemInventory.Count;

    public ItemSavedData? GetItemSavedData(SerializableGuid key) => data.ItemInventory.Find(record => record.ItemKey == key);

    public bool TryGetSavedData(SerializableGuid key, [NotNullWhen(true)] out ItemSavedData? record) => (record = GetItemSavedData(key)) != null;

    public bool IsExists(SerializableGuid key) => GetItemSavedData(key) != null;

    public bool TryGetEquippedItemSavedData(HeroItemSlotType slotType, [NotNullWhen(true)] out ItemSavedData? record) =>
        (record = data.IsHeroesUnlocked ? data.ItemInventory.Find(saved => saved.EquippedItemSlotType == slotType) : null) != null;

    public bool IsAnyItemEquippedForSlot(HeroItemSlotType slotType) => TryGetEquippedItemSavedData(slotType, out _);

    public List<(HeroItem Item, ItemSavedData Data)> GetAllDataForSlot(HeroItemSlotType slotType) =>
        [.. from record in data.ItemInventory let item = config.GetItem(record.ItemKey) where item?.ItemSlotType == slotType select (item, record)];

    public bool IsAnyItemUnlockedForSlot(HeroItemSlotType slotType) => GetAllDataForSlot(slotType).Count > 0;

    public ItemSavedData Add(HeroItem item)
    {
        var record = ItemSavedData.CreateDefault(item.ItemKey);
        data.ItemInventory.Add(record);
        return record;
    }

    public void IncreaseCollectedCount(HeroItem item, int increaseCount) => GetItemSavedData(item.ItemKey)?.CollectedCount += increaseCount;

    public void DecreaseCollectedCount(HeroItem item, int decreaseCount) => IncreaseCollectedCount(item, -decreaseCount);

    /// <returns>The new level, or -1 if the item isn't collected.</returns>
    public int IncreaseLevel(HeroItem item) => GetItemSavedData(item.ItemKey) is { } record ? ++record.Level : -1;

    public void SetItemAsEquipped(HeroItem item)
    {
        if (TryGetSavedData(item.ItemKey, out var record))
        {
            record.EquippedItemSlotType = item.ItemSlotType;
            data.GetHeroSavedData().EquippedItemsKeys.Add(item.ItemKey);
        }
    }

    public void SetItemAsUnequipped(HeroItem item)
    {
        GetItemSavedData(item.ItemKey)?.EquippedItemSlotType = HeroItemSlotType.Unequipped;
        data.GetHeroSavedData().EquippedItemsKeys.Remove(item.ItemKey);
    }

    public void TrySetItemNewUnlockToggle(SerializableGuid key, bool status) => GetItemSavedData(key)?.NewUnlock = status;
}
