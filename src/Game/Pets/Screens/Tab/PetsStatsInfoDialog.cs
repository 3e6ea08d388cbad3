/*
 * Fills the stats dialog with three blocks computed on request from the pet config, save, slots
 * and build: damage of the equipped pets, effects of the owned ones, and build bonuses.
 */
using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>What all pets give together.</summary>
public sealed class PetsStatsInfoDialog() : StatsOverviewDialog("PET STATS", "")
{
    protected override IEnumerable<(string Title, List<string> Lines)> GetBlocks()
    {
        float damage = PetShortcuts.Config.GetTotalEquippedPetsBaseDamage(PetShortcuts.Save, PetShortcuts.Slots);
        string icon = StatsDisplayConfig.Current.GetStatDisplayData(StatType.Damage)?.Prefix ?? "";
        // A total of 0 shows as a dash, the same mark Describe gives an empty list.
        yield return ("EQUIPPED PETS", [damage == 0 ? "-" : $"{icon} {BalanceFormatter.FormatBonus(damage).Color(Kit.Gold)} Damage"]);
        yield return ("OWNED EFFECTS", Describe(PetShortcuts.Config.GetTotalPetsOwnedStats(PetShortcuts.Save)));
        yield return ("PET BUILD", Describe(PetShortcuts.Build.GetTotalPetsBuildStats()));
    }

    /// <summary>
    /// Each stat is described on its own, giving one line per stat.
    /// </summary>
    private static List<string> Describe(List<StatModification> stats) =>
        stats.Count == 0 ? ["-"] : stats.ConvertAll(static stat => PetShortcuts.Describe([stat], useColor: true));
}
