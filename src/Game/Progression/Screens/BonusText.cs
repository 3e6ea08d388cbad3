using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Formats the bonuses of cards, abilities and talents.</summary>
public static class BonusText
{
    private static StatsDisplayConfig Display => StatsDisplayConfig.Current;

    /// <summary>The stat's icon and name.</summary>
    public static string GetStatString(StatType stat) => Display.GetStatDisplayData(stat) is { } data ? $"{data.Prefix} {data.Postfix}" : "";

    public static string FormatUpgradeValue(float value, bool isPercentage) =>
        isPercentage ? BalanceFormatter.FormatBonus(value) : $"+{BalanceFormatter.Format(value, 1)}";

    public static string FormatUpgradeValue(float value, StatType stat) =>
        FormatUpgradeValue(value, Display.GetStatDisplayData(stat)?.StatModifierType == StatModifierType.Percentage);

    /// <summary>An arrow and the next value, to append to the current one.</summary>
    public static string GetUpgradeValueString(string next) => $" {"RightArrow_GreenOutline".SpriteName()} {next.Color(Display.ValueColor)}";

    public static string FormatSeconds(float seconds) => DateUtils.GetFormattedTimeSpan(TimeSpan.FromSeconds(MathF.Ceiling(MathF.Max(0, seconds))));
}
