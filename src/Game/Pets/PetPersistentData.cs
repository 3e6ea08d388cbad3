using Game.Data;

namespace Game.Pets;

/// <summary>Unset marks legacy pet data that has not been migrated yet.</summary>
public enum PetUnlockStatus
{
    Unset,
    Locked,
    Unlockable,
    Unlocked,
}

public enum PetSlotStatus
{
    Locked,
    Empty,
    Active,
}

public sealed class PetPersistentData
{
    /// <summary>Also the number of a pet that only a later version knows.</summary>
    [ValidRange(0)]
    public PetType PetType;

    [ValidRange(1, 1000)]
    public int Level = 1;
    public PetUnlockStatus PetUnlockStatus;

    public static PetPersistentData CreatePetPersistentData(PetType petType, int level, PetUnlockStatus status) =>
        new() { PetType = petType, Level = level, PetUnlockStatus = status };
}

/// <summary>The stat rolled for one pet build slot.</summary>
public sealed class PetBuildPersistentData
{
    public RarityQuality RarityQuality;
    public StatModification StatModification = new();
    public bool IsRerollLocked;

    public static PetBuildPersistentData CreatePetBuildPersistentData(
        RarityQuality rarityQuality, StatModification statModification, bool isRerollLocked) =>
        new() { RarityQuality = rarityQuality, StatModification = statModification, IsRerollLocked = isRerollLocked };
}
