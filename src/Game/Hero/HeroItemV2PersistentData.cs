using Game.Data;

namespace Game.Hero;

/// <summary>Save section: mergeable hero items and the bonuses of the equipped ones.</summary>
public sealed class HeroItemV2PersistentData : SaveableData
{
    public List<HeroItemV2SavedData> ItemInventory = [];
    public List<StatModification> StatModifications = [];
    public List<ChestSavedData> BoughtChestDatas = [];

    public static HeroItemV2PersistentData Current => DataManager.Instance.GetSaveableData<HeroItemV2PersistentData>();

    public override string DataKey => "HeroInventoryV2SaveData";

    public override void Repair(RepairLog log)
    {
        log.RemoveDuplicates(ItemInventory, static record => record.Key, "items");
        HashSet<HeroItemSlotType> taken = [];
        foreach (var record in ItemInventory)
        {
            log.RemoveAll(record.ItemQualityDictionary, static entry => entry.Key is < RarityQuality.Common or > RarityQuality.Mythic, "unknown qualities");
            var slot = record.EquipStatus.SlotType;
            bool isHeld = record.ItemQualityDictionary.GetValueOrDefault(record.EquipStatus.RarityQuality)?.CollectedCount > 0;
            if (slot != HeroItemSlotType.Unequipped && !(isHeld && HeroItemConfig.Current.GetItemV2(record.Key)?.ItemSlotType == slot && taken.Add(slot)))
            {
                record.EquipStatus = HeroItemV2EquipStatus.Empty;
                log.Report("took off an item with an impossible slot");
            }
        }
    }
}
