namespace Game;

/// <summary>The items that come in rarities, and what the worn ones add.</summary>
public sealed class HeroItemV2PersistentData : SaveableData
{
    public List<HeroItemV2SavedData> ItemInventory = [];
    public List<StatModification> StatModifications = [];
    public List<ChestSavedData> BoughtChestDatas = [];

    public override string DataKey => "HeroInventoryV2SaveData";
}
