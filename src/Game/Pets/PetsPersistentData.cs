using Game.Data;
using Game.Player;

namespace Game.Pets;

/// <summary>Save section: owned pets, their slots and their upgrades.</summary>
public sealed class PetsPersistentData : SaveableData
{
    public const int DefaultUnlockedPetBuildSlotCount = 2;

    /// <summary>Keyed by slot index; empty slots have no entry.</summary>
    public Dictionary<int, PetType> ActivePets = [];
    public List<PetPersistentData> PetPersistentDatas = [];
    public List<StatModification> StatModifications = [];
    public Dictionary<int, PetBuildPersistentData> PetBuildPersistentDatas = [];

    /// <summary>A slot without an entry is locked.</summary>
    public Dictionary<int, PetSlotStatus> Slots = new() { [0] = PetSlotStatus.Empty };
    public int CollectedEggCount;
    public float TotalSpentPetBuildToken;
    public int UnlockedPetBuildSlotCount = DefaultUnlockedPetBuildSlotCount;
    public bool IsPetBuildUnlocked;
    public int PetSummonQualityLevel = 1;
    public bool IsPetMonthlyCardActive;

    /// <summary>In UTC.</summary>
    public DateTime PetMonthlyCardExpirationDate;
    public List<CurrencyModification> CompensationReward = [];

    public override string DataKey => "pets_save";
}
