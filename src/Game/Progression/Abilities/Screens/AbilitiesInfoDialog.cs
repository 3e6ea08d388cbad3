using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

public sealed class AbilitiesInfoDialog() : StatTotalsDialog("ABILITY BONUSES")
{
    protected override void Fill(StaticStatList stats)
    {
        var display = StatsDisplayConfig.Current;
        stats.Show(
            from stat in display.GetStatTypesInAlphabeticalOrder()
            let value = AbilityManager.Instance.GetStatValue(stat)
            where value > display.GetMinValueToDisplay(stat)
            select StatModification.CreateStatModification(stat, value));
    }
}
