using Game.Core;
using Game.Data;

namespace Game.Hero;

public enum HeroItemSlotType
{
    Unequipped,
    Helmet,
    Armor,
    Weapon,
    Boot,
    Necklace,
    Ring,
}

/// <summary>A levelled item that the player collected.</summary>
public sealed class ItemSavedData
{
    public SerializableGuid ItemKey;

    [ValidRange(1, 1000)]
    public int Level = 1;

    /// <summary>Duplicates not yet spent on upgrades.</summary>
    [ValidRange(0, 1_000_000)]
    public int CollectedCount;
    public HeroItemSlotType EquippedItemSlotType;

    /// <summary>True until the player has viewed the item.</summary>
    public bool NewUnlock = true;

    public static ItemSavedData CreateDefault(SerializableGuid key) => new() { ItemKey = key };
}

/// <summary>How often a chest was opened.</summary>
public sealed class ChestSavedData
{
    public SerializableGuid ChestKey;

    [ValidRange(0, 100_000_000)]
    public int Count;
}
