using Game.Data;
using Game.Levels;
using Game.Levels.Screens;
using Game.Player;

namespace Game.Pets.Screens;

/// <summary>What another pet makes of the power, with the effects that it has while it is equipped: 0.1 for a tenth more.</summary>
internal static class PetGain
{
    /// <summary>The gain of a pet that takes the place of another.</summary>
    public static float OfSwap(PetType newcomer, PetType replaced) =>
        PetShortcuts.Config.TryGetPetConfig(replaced, out var pet) ? Calculate(newcomer, pet) : 0;

    /// <summary>The gain in the best place for a pet that isn't equipped.</summary>
    public static float InBestPlace(PetType newcomer) => PetShortcuts.Slots.TryGetEmptyPetSlot(out _)
        ? Calculate(newcomer, replaced: null)
        : PetShortcuts.Slots.GetEquippedPets().Select(equipped => OfSwap(newcomer, equipped.Pet)).DefaultIfEmpty().Max();

    /// <returns>Only the gain by effects while no pet follows the crowd, because there is none to compare with.</returns>
    private static float Calculate(PetType newcomer, PetConfig? replaced)
    {
        if (!PetShortcuts.Config.TryGetPetConfig(newcomer, out var pet))
        {
            return 0;
        }

        int level = PetShortcuts.Save.GetPetLevel(newcomer);
        var lost = replaced?.GetActiveStatIncrease(PetShortcuts.Save.GetPetLevel(replaced.PetType)) ?? [];
        float effects = PowerGain.Calculate(
            StatSourceFlag.Pets,
            [.. pet.GetActiveStatIncrease(level), .. lost.Select(static stat => StatModification.CreateStatModification(stat.StatType, -stat.Value))]);

        var companions = GameManager.Instance.PlayerManager?.GetCrowdController().Companions ?? [];
        float shots = companions.OfType<Pet>().FirstOrDefault(other => replaced == null || other.Config == replaced) is { } rival
            ? PowerGain.Calculate(new CrowdGrowth(Training: (rival, rival.CompareWith(pet, level) + (replaced == null ? 1 : 0))))
            : 0;
        return (1 + effects) * (1 + shots) - 1;
    }
}
