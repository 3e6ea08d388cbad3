/*
 * Turns a talent's bonus into a change of its stat. Bonuses are added up, so applying a talent
 * twice counts it twice, and a level-up must take back the old value before or after adding the
 * new one.
 */
using Game.Core;

namespace Game.Progression;

/// <summary>Applies and removes the bonuses of talents.</summary>
public sealed class TalentEffectController
{
    public TalentStatsController TalentStatsController { get; } = new();

    public void ExecuteTalentEffect(Talent talent)
    {
        var config = talent.Config;
        Apply(config, talent.Bonus);
        VaskLogger.Log(
            $"Talent {config.TalentName} effect has activated!: Talent Level: {talent.Level}, Effect: {config.TalentEffect}, Value: {talent.Bonus}",
            LogCategoryType.Talents);
    }

    /// <summary>Call right after a level-up: removes the bonus of the level before.</summary>
    public void UndoTalentEffect(Talent talent)
    {
        var config = talent.Config;
        // At level 3 the current bonus is entry 2 and the one before is entry 1, hence minus 2. At
        // level 1 the index is -1, which yields 0.
        Apply(config, -config.GetLevelEffectValue(talent.Level - 2));
        VaskLogger.Log($"Talent {config.TalentName} effect has been undone!: Effect: {config.TalentEffect}, Value: {talent.Bonus}", LogCategoryType.Talents);
    }

    private void Apply(TalentConfig config, float value)
    {
        if (config.TalentEffect == TalentEffectType.Stat)
        {
            TalentStatsController.IncreaseStat(value, config.StatType);
        }
    }
}
