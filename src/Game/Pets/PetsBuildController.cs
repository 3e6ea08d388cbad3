/*
 * Runs the pet build on the saved pet data. A reroll pays tokens, gives each unlocked slot without
 * a reroll lock a new rarity and stat through the stats controller, then adds the tokens to the
 * total spent. That total alone sets the build level, which in turn sets the rarity chances and
 * opens further slots. Locking a slot keeps its stat and changes the price of the next reroll.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Pets;

/// <summary>The rules of the pet build: slots with random stats that are rolled again for tokens.</summary>
public sealed class PetsBuildController(PetsPersistentData data, PetsConfig config, PetsBuildStatsController statsController)
{
    public bool IsPetBuildUnlocked() => data.IsPetBuildUnlocked;

    public void UnlockPetBuild() => data.IsPetBuildUnlocked = true;

    public float GetTotalSpentPetBuildToken() => data.TotalSpentPetBuildToken;

    public int GetUnlockedPetBuildSlotCount() => data.UnlockedPetBuildSlotCount;

    public int GetPetBuildQualityLevel() => PetsUtils.GetQualityLevel(config.PetBuildLevelThresholds, data.TotalSpentPetBuildToken);

    public bool TryGetPetBuildQualityThreshold(int level, out int threshold) => PetsUtils.TryGetQualityThreshold(level, config.PetBuildLevelThresholds, out threshold);

    public bool IsBuildSlotUnlocked(int buildSlotIndex) => buildSlotIndex < data.UnlockedPetBuildSlotCount;

    /// <summary>
    /// With the default of 2, slots 0 and 1 need level 1, slot 2 needs the first configured entry
    /// and slot 3 the second. A slot past the list gets int.MaxValue, a level out of reach.
    /// </summary>
    public int GetBuildSlotUnlockBuildLevel(int buildSlotIndex) => buildSlotIndex < PetsConfig.DefaultUnlockedPetBuildSlotCount
        ? 1
        : config.PetBuildSlotUnlockPetBuildLevels.Skip(buildSlotIndex - PetsConfig.DefaultUnlockedPetBuildSlotCount).FirstOrDefault(int.MaxValue);

    public bool TryGetPetBuildPersistentData(int buildSlotIndex, [NotNullWhen(true)] out PetBuildPersistentData? persistentData) =>
        data.PetBuildPersistentDatas.TryGetValue(buildSlotIndex, out persistentData);

    /// <summary>
    /// A slot that has never been rolled has no entry and counts as not locked.
    /// </summary>
    public bool IsBuildSlotRerollLocked(int buildSlotIndex) => TryGetPetBuildPersistentData(buildSlotIndex, out var slot) && slot.IsRerollLocked;

    public int GetRebuildLockedBuildSlotCount() => data.PetBuildPersistentDatas.Values.Count(static slot => slot.IsRerollLocked);

    /// <summary>One open slot always stays free for the reroll.</summary>
    public bool IsAllPossibleBuildSlotsLocked() => GetRebuildLockedBuildSlotCount() >= data.UnlockedPetBuildSlotCount - 1;

    public float GetRerollCost() => config.GetRerollPetBuildCost(GetRebuildLockedBuildSlotCount());

    /// <summary>One entry per slot, not summed.</summary>
    public List<StatModification> GetTotalPetsBuildStats() =>
        [.. data.PetBuildPersistentDatas.Values.Select(static slot => StatModification.CreateStatModification(slot.StatModification))];

    public bool TryTogglePetBuildSlotLock(int buildSlotIndex)
    {
        // Only a rolled slot can be toggled. The limit applies to locking alone, so a locked slot
        // can be released at any time; with 3 unlocked slots, 2 can be locked.
        if (!TryGetPetBuildPersistentData(buildSlotIndex, out var slot) || (!slot.IsRerollLocked && IsAllPossibleBuildSlotsLocked()))
        {
            return false;
        }

        RewardGranter.Grant(() => slot.IsRerollLocked = !slot.IsRerollLocked);
        return true;
    }

    public bool TryRerollPetBuild()
    {
        // The price is worked out once, so the amount checked is the amount paid.
        float cost = GetRerollCost();
        if (!CurrencyType.PetBuildToken.CanPay(cost))
        {
            return false;
        }

        RewardGranter.Grant(() => RerollPetBuild(cost));
        return true;
    }

    /// <summary>Rolls at the build level before this reroll's tokens are counted.</summary>
    private void RerollPetBuild(float cost)
    {
        CurrencyType.PetBuildToken.Pay(cost);
        // The list is fixed before anything is rolled, so the roll and the event below use the
        // same slots.
        var open = Enumerable.Range(0, data.UnlockedPetBuildSlotCount).Where(slot => !IsBuildSlotRerollLocked(slot)).ToList();
        int lockedCount = data.UnlockedPetBuildSlotCount - open.Count;
        foreach (int slot in open)
        {
            // Each slot draws its own rarity; the level stays the same throughout the loop because
            // the total grows only afterwards.
            var rarity = config.GetPetBuildRarity(GetPetBuildQualityLevel());
            statsController.ReplaceBuildSlotStat(slot, rarity, config.GetRandomPetBuildByRarityQuality(rarity));
        }

        data.TotalSpentPetBuildToken += cost;
        // The level is computed again with the new total, so this reroll's tokens can open a slot
        // at once. That slot gets its first stat at the next reroll.
        TryUnlockPetBuildSlot(GetPetBuildQualityLevel());
        OmbreluxLogger.Current.PetBuildRoll(open.Count, lockedCount, (int)cost, GetPetBuildQualityLevel());
    }

    private void TryUnlockPetBuildSlot(int buildQualityLevel)
    {
        // For example, with entries 5, 10 and 15, build level 10 earns 2 slots, for a target of 4.
        int earned = config.PetBuildSlotUnlockPetBuildLevels.Count(level => level <= buildQualityLevel);
        int target = Math.Min(config.MaximumPetBuildSlotCount, PetsConfig.DefaultUnlockedPetBuildSlotCount + earned);
        // Slots are only ever added here, even if the config later asks for higher levels.
        if (data.UnlockedPetBuildSlotCount < target)
        {
            data.UnlockedPetBuildSlotCount = target;
            PetsUtils.Report($"Unlocked build slot count increased to {target.ToString(CultureInfo.InvariantCulture).Green()}.");
            OmbreluxLogger.Current.BuildSlotUnlocked(target);
        }
    }
}
