using Game.Data;

namespace Game.Pets;

/// <summary>The owned and equipped effects of the pets.</summary>
public sealed class PetsStatsController(PetsPersistentData data, PetsConfig config) : SummedStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.Pets;

    public override List<StatModification> StatModifications => data.StatModifications;

    public void ClearStats() => StatModifications.Clear();

    /// <summary>Adds (sign 1) or removes (sign -1) the equipped and the owned effect of the pet's current level.</summary>
    public void ApplyEffects(PetConfig pet, int sign, bool active, bool passive)
    {
        int level = data.GetPetPersistentData(pet.PetType).Level;
        List<StatModification> stats = [.. active ? pet.GetActiveStatIncrease(level) : [], .. passive ? config.GetPetPassiveStatIncreases(pet.RarityQuality, level) : []];
        stats.ForEach(stat => IncreaseStat(sign * stat.Value, stat.StatType));
    }
}
