using Game.Core;
using Game.Data;

namespace Game.Pets;

/// <summary>Save section: owned pets, their slots and their upgrades.</summary>
public sealed class PetsPersistentData : SaveableData
{
    /// <summary>Keyed by slot index; empty slots have no entry.</summary>
    public Dictionary<int, PetType> ActivePets = [];
    public List<PetPersistentData> PetPersistentDatas = [];
    public List<StatModification> StatModifications = [];
    public Dictionary<int, PetBuildPersistentData> PetBuildPersistentDatas = [];

    /// <summary>A slot without an entry is locked.</summary>
    public Dictionary<int, PetSlotStatus> Slots = new() { [0] = PetSlotStatus.Empty };
    public int CollectedEggCount;
    public float TotalSpentPetBuildToken;
    public int UnlockedPetBuildSlotCount = PetsConfig.DefaultUnlockedPetBuildSlotCount;
    public bool IsPetBuildUnlocked;
    public int PetSummonQualityLevel = 1;
    public bool IsPetMonthlyCardActive;

    /// <summary>In UTC.</summary>
    public DateTime PetMonthlyCardExpirationDate;
    public List<CurrencyModification> CompensationReward = [];

    public static PetsPersistentData Current => DataManager.Instance.GetSaveableData<PetsPersistentData>();

    public override string DataKey => "pets_save";

    /// <summary>Creates a locked record if the pet has none yet.</summary>
    public PetPersistentData GetPetPersistentData(PetType petType)
    {
        var record = PetPersistentDatas.Find(petType, static (saved, type) => saved.PetType == type);
        if (record == null)
        {
            PetPersistentDatas.Add(record = PetPersistentData.CreatePetPersistentData(petType, 1, PetUnlockStatus.Locked));
        }

        return record;
    }

    public override void Repair(RepairLog log)
    {
        var config = PetsConfig.Current;
        log.RemoveDuplicates(PetPersistentDatas, static pet => pet.PetType, "pets");
        log.Clamp(ref UnlockedPetBuildSlotCount, PetsConfig.DefaultUnlockedPetBuildSlotCount, config.MaximumPetBuildSlotCount, nameof(UnlockedPetBuildSlotCount));
        log.RemoveAll(PetBuildPersistentDatas, slot => slot.Key < 0 || slot.Key >= UnlockedPetBuildSlotCount, "closed build slots");

        // The first generation wrote no status at all. A single record without one is damage, and must not start the conversion.
        bool isFirstGeneration = PetPersistentDatas.Count > 0 && PetPersistentDatas.TrueForAll(static pet => pet.PetUnlockStatus == PetUnlockStatus.Unset);
        if (!isFirstGeneration)
        {
            PetPersistentDatas.ForEach(pet => RepairPet(pet, config, log));
            RepairSlots(config, log);
        }
    }

    private void RepairPet(PetPersistentData pet, PetsConfig config, RepairLog log)
    {
        log.Clamp(ref pet.Level, 1, config.MaximumPetLevel, $"the level of {pet.PetType}");
        if (pet.PetUnlockStatus == PetUnlockStatus.Unset)
        {
            pet.PetUnlockStatus = pet.Level > 1 || ActivePets.ContainsValue(pet.PetType) ? PetUnlockStatus.Unlocked : PetUnlockStatus.Locked;
            log.Report($"{pet.PetType} had no status and is now {pet.PetUnlockStatus}");
        }
    }

    private void RepairSlots(PetsConfig config, RepairLog log)
    {
        var free = PetPersistentDatas.Where(static pet => pet.PetUnlockStatus == PetUnlockStatus.Unlocked).Select(static pet => pet.PetType).ToHashSet();
        log.RemoveAll(ActivePets, entry => !CanHoldPet(entry.Key) || !config.TryGetPetConfig(entry.Value, out _) || !free.Remove(entry.Value), "pets that can't be equipped");
        log.RemoveAll(Slots, slot => slot.Key < 0 || slot.Key >= config.MaximumEquippedPetCount, "unknown slots");
        for (int slot = 0; slot < config.MaximumEquippedPetCount; slot++)
        {
            if (slot == 0 || ActivePets.ContainsKey(slot) || Slots.GetValueOrDefault(slot) != PetSlotStatus.Locked)
            {
                Slots[slot] = ActivePets.ContainsKey(slot) ? PetSlotStatus.Active : PetSlotStatus.Empty;
            }
        }

        bool CanHoldPet(int slot) => slot >= 0 && slot < config.MaximumEquippedPetCount && (slot != config.PremiumSlotIndex || IsPetMonthlyCardActive);
    }
}
