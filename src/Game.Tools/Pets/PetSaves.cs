using Engine;
using Game.Pets;

namespace Game.Tools;

/// <summary>Saved games with pets, for the gallery, the benchmark and tests.</summary>
internal static class PetSaves
{
    public static void Own(PetsPersistentData data, params (PetType Pet, int Level)[] pets) =>
        data.PetPersistentDatas.AddRange(pets.Select(static pet => PetPersistentData.CreatePetPersistentData(pet.Pet, pet.Level, PetUnlockStatus.Unlocked)));

    /// <summary>Fills the slots in order; a third pet comes with a monthly card.</summary>
    public static void Equip(PetsPersistentData data, params (PetType Pet, int Level)[] pets)
    {
        Own(data, pets);
        foreach (var (slot, pet) in pets.Index())
        {
            data.ActivePets[slot] = pet.Pet;
            data.Slots[slot] = PetSlotStatus.Active;
        }

        data.IsPetMonthlyCardActive = pets.Length > 2;
        data.PetMonthlyCardExpirationDate = Time.UtcNow.UtcDateTime.AddDays(12.3);
    }

    /// <summary>Converts to 30 eggs and the food of a Ghost's first two level-ups.</summary>
    public static void MakeFirstGeneration(PetsPersistentData data)
    {
        data.PetPersistentDatas = [new() { PetType = PetType.Ghost, Level = 3 }];
        data.CollectedEggCount = 30;
        data.ActivePets = new() { [0] = PetType.Ghost };
    }
}
