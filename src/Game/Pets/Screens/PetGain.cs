using Game.Data;
using Game.Levels.Screens;

namespace Game.Pets.Screens;

/// <summary>What another pet brings, with the effects that it has while it is equipped.</summary>
internal static class PetGain
{
    /// <summary>The gain of a pet that takes the place of another.</summary>
    public static BonusGain OfSwap(PetType newcomer, PetType replaced) =>
        PetShortcuts.Config.TryGetPetConfig(replaced, out var pet) ? Calculate(newcomer, pet) : default;

    /// <summary>The gain in the best place for a pet that isn't equipped.</summary>
    public static BonusGain InBestPlace(PetType newcomer) => PetShortcuts.Slots.TryGetEmptyPetSlot(out _)
        ? Calculate(newcomer, replaced: null)
        : PetShortcuts.Slots.GetEquippedPets().Select(equipped => OfSwap(newcomer, equipped.Pet)).DefaultIfEmpty().MaxBy(static gain => gain.Power);

    /// <summary>What the pet's next level would add.</summary>
    public static BonusGain OfNextLevel(PetConfig pet)
    {
        int level = PetShortcuts.Save.GetPetLevel(pet.PetType);
        return BonusGain.Calculate(StatSourceFlag.Pets, [.. GetEffects(level + 1), .. Negate(GetEffects(level))]);

        IEnumerable<StatModification> GetEffects(int atLevel) => PetShortcuts.Config.GetPetPassiveStatIncreases(pet.RarityQuality, atLevel)
            .Concat(PetShortcuts.Slots.IsPetEquipped(pet.PetType) ? pet.GetActiveStatIncrease(atLevel) : []);
    }

    private static IEnumerable<StatModification> Negate(IEnumerable<StatModification> stats) =>
        stats.Select(static stat => StatModification.CreateStatModification(stat.StatType, -stat.Value));

    private static BonusGain Calculate(PetType newcomer, PetConfig? replaced)
    {
        if (!PetShortcuts.Config.TryGetPetConfig(newcomer, out var pet))
        {
            return default;
        }

        int level = PetShortcuts.Save.GetPetLevel(newcomer);
        var lost = replaced?.GetActiveStatIncrease(PetShortcuts.Save.GetPetLevel(replaced.PetType)) ?? [];
        return BonusGain.Calculate(StatSourceFlag.Pets, [.. pet.GetActiveStatIncrease(level), .. Negate(lost)]);
    }
}
