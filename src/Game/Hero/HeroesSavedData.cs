using Game.Data;

namespace Game.Hero;

/// <summary>Save section: the hero and the collected upgradable items.</summary>
public sealed class HeroesSavedData : SaveableData
{
    public bool IsHeroesUnlocked;

    /// <summary>Only the first entry is used.</summary>
    public List<HeroSavedData> HeroSavedDatas = [new()];
    public List<ItemSavedData> ItemInventory = [];
    public PassiveBuffs PassiveBuffs = new();
    public List<ChestSavedData> BoughtChestDatas = [];
    public bool IsNewHeroRestored;

    public static HeroesSavedData Current => DataManager.Instance.GetSaveableData<HeroesSavedData>();

    public override string DataKey => "HeroSaveData";

    /// <summary>Returns the hero's data, recreating it if a corrupt save has none.</summary>
    public HeroSavedData GetHeroSavedData()
    {
        if (HeroSavedDatas.Count == 0)
        {
            HeroSavedDatas.Add(new());
        }

        return HeroSavedDatas[0];
    }

    public void UnlockHero() => IsHeroesUnlocked = true;

    public void RestoreHero() => IsNewHeroRestored = true;

    public void ClearHeroBuffMultipliers() => GetHeroSavedData().HeroBuffMultipliers = new();

    public void ClearPassiveBuffs() => PassiveBuffs = new();

    public override void Repair(RepairLog log)
    {
        log.RemoveDuplicates(ItemInventory, static record => record.ItemKey, "items");
        HashSet<HeroItemSlotType> taken = [];
        foreach (var record in ItemInventory.Where(static record => record.EquippedItemSlotType != HeroItemSlotType.Unequipped))
        {
            if (HeroItemConfig.Current.GetItem(record.ItemKey)?.ItemSlotType != record.EquippedItemSlotType || !taken.Add(record.EquippedItemSlotType))
            {
                record.EquippedItemSlotType = HeroItemSlotType.Unequipped;
                log.Report("took off an item with an impossible slot");
            }
        }

        var equipped = ItemInventory.Where(static record => record.EquippedItemSlotType != HeroItemSlotType.Unequipped).Select(static record => record.ItemKey).ToList();
        GetHeroSavedData().EquippedItemsKeys = [.. GetHeroSavedData().EquippedItemsKeys.Intersect(equipped).Union(equipped)];
    }
}
