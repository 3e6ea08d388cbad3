using Game.Core;

namespace Game.Progression.Screens;

internal static class AbilityText
{
    /// <summary>What an ability's own levels add.</summary>
    public static string Bonus(AbilityConfig ability, int level) =>
        BonusText.FormatUpgradeValue(ability.GetValue(level), ability.StatModifierType == StatModifierType.Percentage);

    /// <summary>A stat's total; a multiplier includes its base.</summary>
    public static string GetValueString(float value, StatModifierType type) =>
        type == StatModifierType.Multiplier ? $"x{BalanceFormatter.Format(value, 2)}" : BonusText.FormatUpgradeValue(value, type == StatModifierType.Percentage);

    /// <summary>The mission that the player has to do next.</summary>
    public static string NextMission(AbilityConfig ability) => ability.Missions.Find(static mission => !mission.IsComplete)?.Description ?? "";
}
