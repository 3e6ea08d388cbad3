namespace Game.Progression.Screens;

public sealed class TalentStatsInfoDialog() : StatTotalsDialog("TALENT BONUSES", "Research a talent to see its bonus here.")
{
    protected override void Fill(StaticStatList stats) =>
        stats.Show(TalentManager.Instance.TalentEffectController.TalentStatsController.StatModifications);
}
