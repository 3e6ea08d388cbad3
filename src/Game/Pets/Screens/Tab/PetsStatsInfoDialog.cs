using Game.Core;
using Game.Data;
using Game.Player;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>What all pets give together.</summary>
public sealed class PetsStatsInfoDialog : DialogBase
{
    private readonly Kit.Text _totalPetsDamageText, _totalOwnedStatsText, _totalBuildStatsText;

    public PetsStatsInfoDialog()
        : base("PET STATS", UIColor.Blue, 900, 1090)
    {
        _totalPetsDamageText = AddSection("EQUIPPED PETS", 24, 110);
        _totalOwnedStatsText = AddSection("OWNED EFFECTS", 240, 150);
        _totalBuildStatsText = AddSection("PET BUILD", 496, 340);
    }

    public override void Init()
    {
        base.Init();
        float damage = PetsUtils.GetTotalEquippedPetsBaseDamage(PetShortcuts.Config, PetShortcuts.Save);
        _totalPetsDamageText.Text = damage == 0
            ? "-"
            : $"{StatsDisplayConfig.Current.GetStatDisplayData(StatType.Damage)?.Prefix} {BalanceFormatter.FormatBonus(damage).Color(Kit.Gold)} Damage";
        _totalOwnedStatsText.Text = Describe(PetsUtils.GetTotalPetsOwnedStats(PetShortcuts.Config, PetShortcuts.Save));
        _totalBuildStatsText.Text = Describe(PetShortcuts.Save.GetTotalPetsBuildStats());
    }

    private static string Describe(List<StatModification> stats) => stats.Count == 0 ? "-" : PetShortcuts.Describe(stats, useColor: true);

    private Kit.Text AddSection(string title, float y, float height)
    {
        Window.Body.Add(new Kit.SectionHeader(title).At(0, y, 820, 76));
        return Window.Body.Add(new Kit.Panel("inset_dark").At(0, y + 82, 820, height)).Add(new Kit.Text(size: 42).Inset(24, 12, 24, 12));
    }
}
