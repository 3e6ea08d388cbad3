/*
 * Fills the inherited totals list with the stat modifications of the talent effect controller.
 */
namespace Game.Progression.Screens;

public sealed class TalentStatsInfoDialog() : StatTotalsDialog("TALENT BONUSES")
{
    protected override void Fill(StaticStatList stats) =>
        stats.Show(TalentManager.Instance.TalentEffectController.TalentStatsController.StatModifications);
}
