using Game.Data;
using Game.Player;

namespace Game.Hero;

/// <summary>Save section: mergeable hero items and the bonuses of the equipped ones.</summary>
public sealed class HeroItemV2PersistentData : SaveableData
{
    public List<HeroItemV2SavedData> ItemInventory = [];
    public List<StatModification> StatModifications = [];
    public List<ChestSavedData> BoughtChestDatas = [];

    public override string DataKey => "HeroInventoryV2SaveData";
}
