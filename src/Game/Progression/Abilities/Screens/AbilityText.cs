using Game.Core;

namespace Game.Progression.Screens;

internal static class AbilityText
{
    /// <summary>A stat's total; a multiplier includes its base.</summary>
    public static string GetValueString(float value, StatModifierType type) =>
        type == StatModifierType.Multiplier ? $"x{BalanceFormatter.Format(value, 2)}" : BonusText.FormatUpgradeValue(value, type == StatModifierType.Percentage);
}
