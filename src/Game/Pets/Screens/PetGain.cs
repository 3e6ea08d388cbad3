using Game.Data;
using Game.Levels;
using Game.Levels.Screens;
using Game.Player;

namespace Game.Pets.Screens;

/// <summary>What another pet brings, with the effects that it has while it is equipped.</summary>
internal static class PetGain
{
    private static IEnumerable<Pet> Followers => GameManager.Instance.PlayerManager?.GetCrowdController().Companions.OfType<Pet>() ?? [];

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
        var effects = BonusGain.Calculate(StatSourceFlag.Pets, [.. GetEffects(level + 1), .. Negate(GetEffects(level))]);
        float shots = Followers.FirstOrDefault(follower => follower.Config == pet) is { } self
            ? PowerGain.Calculate(new CrowdGrowth(Training: (self, self.CompareWith(pet, level + 1))))
            : 0;
        return effects with { Power = (1 + effects.Power) * (1 + shots) - 1 };

        IEnumerable<StatModification> GetEffects(int atLevel) => PetShortcuts.Config.GetPetPassiveStatIncreases(pet.RarityQuality, atLevel)
            .Concat(PetShortcuts.Slots.IsPetEquipped(pet.PetType) ? pet.GetActiveStatIncrease(atLevel) : []);
    }

    private static IEnumerable<StatModification> Negate(IEnumerable<StatModification> stats) =>
        stats.Select(static stat => StatModification.CreateStatModification(stat.StatType, -stat.Value));

    /// <returns>Only the gain by effects while no pet follows the crowd, because there is none to compare with.</returns>
    private static BonusGain Calculate(PetType newcomer, PetConfig? replaced)
    {
        if (!PetShortcuts.Config.TryGetPetConfig(newcomer, out var pet))
        {
            return default;
        }

        int level = PetShortcuts.Save.GetPetLevel(newcomer);
        var lost = replaced?.GetActiveStatIncrease(PetShortcuts.Save.GetPetLevel(replaced.PetType)) ?? [];
        var effects = BonusGain.Calculate(
            StatSourceFlag.Pets,
            [.. pet.GetActiveStatIncrease(level), .. Negate(lost)]);
        float shots = Followers.FirstOrDefault(other => replaced == null || other.Config == replaced) is { } rival
            ? PowerGain.Calculate(new CrowdGrowth(Training: (rival, rival.CompareWith(pet, level) + (replaced == null ? 1 : 0))))
            : 0;
        return effects with { Power = (1 + effects.Power) * (1 + shots) - 1 };
    }
}
