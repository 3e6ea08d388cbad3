using Game.Core;
using Game.Data;

namespace Game.Hero;

/// <summary>An item that the player holds in one or more qualities.</summary>
public sealed class HeroItemV2SavedData
{
    public SerializableGuid Key;
    public Dictionary<RarityQuality, ItemSavedQualityData> ItemQualityDictionary = [];
    public HeroItemV2EquipStatus EquipStatus = HeroItemV2EquipStatus.Empty;

    public static HeroItemV2SavedData CreateDefault(SerializableGuid key, RarityQuality quality) =>
        new() { Key = key, ItemQualityDictionary = { [quality] = ItemSavedQualityData.CreateDefault(1) } };
}

public sealed class ItemSavedQualityData
{
    [ValidRange(0, 100_000)]
    public int CollectedCount;
    public bool IsNewUnlock;

    public static ItemSavedQualityData CreateDefault(int increaseCount) => new() { CollectedCount = increaseCount, IsNewUnlock = true };
}

/// <summary>The slot and quality in which an item is equipped.</summary>
public sealed class HeroItemV2EquipStatus
{
    public HeroItemSlotType SlotType;
    public RarityQuality RarityQuality;

    public static HeroItemV2EquipStatus Empty => new();

    public static HeroItemV2EquipStatus CreateNewEquipStatus(HeroItemSlotType slotType, RarityQuality rarityQuality) =>
        new() { SlotType = slotType, RarityQuality = rarityQuality };
}
