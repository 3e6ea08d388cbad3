namespace Game;

/// <summary>The item set that is complete, and what it adds.</summary>
public sealed class ItemSetRecord : SaveableData
{
    public SerializableGuid ActiveItemSetKey;
    public List<StatModification> ItemSetBuffs = [];

    public override string DataKey => "ItemSetSaveData";
}
