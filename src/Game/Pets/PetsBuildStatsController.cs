/*
 * Adds up the stats of the build slots and swaps one slot's stat at a time, reporting each change
 * so that totals kept elsewhere can follow.
 */
using Game.Data;

namespace Game.Pets;

/// <summary>The stats rolled in the pet build.</summary>
public sealed class PetsBuildStatsController(PetsPersistentData data) : BaseStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.PetsBuild;

    public override float GetStat(StatType statType)
    {
        float sum = 0;
        foreach (var (_, slot) in data.PetBuildPersistentDatas)
        {
            sum += slot.StatModification.StatType == statType ? slot.StatModification.Value : 0;
        }

        return sum;
    }

    public void ReplaceBuildSlotStat(int slotIndex, RarityQuality rarityQuality, StatModification statModification)
    {
        var old = data.PetBuildPersistentDatas.GetValueOrDefault(slotIndex);
        // The old value is reported as a loss before the new one as a gain: replacing 5 with 8 of
        // one stat nets 3.
        if (old != null)
        {
            ReportChange(-old.StatModification.Value, old.StatModification.StatType);
        }

        // The new entry takes over the slot's reroll lock; a first roll starts unlocked.
        data.PetBuildPersistentDatas[slotIndex] = PetBuildPersistentData.CreatePetBuildPersistentData(rarityQuality, statModification, old?.IsRerollLocked ?? false);
        ReportChange(statModification.Value, statModification.StatType);
    }
}
