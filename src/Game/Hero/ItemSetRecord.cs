using Game.Core;
using Game.Data;

namespace Game.Hero;

/// <summary>Save section: the active item set and its bonuses.</summary>
public sealed class ItemSetRecord : SaveableData
{
    public SerializableGuid ActiveItemSetKey;
    public List<StatModification> ItemSetBuffs = [];

    public static ItemSetRecord Current => DataManager.Instance.GetSaveableData<ItemSetRecord>();

    public override string DataKey => "ItemSetSaveData";
}
