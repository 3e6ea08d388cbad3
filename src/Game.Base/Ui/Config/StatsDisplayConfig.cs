/*
 * Builds the display text of a stat from its table entry: a prefix, the formatted value and a
 * postfix. GetStatText looks up the entry and leaves the value out for plain-text stats; for the
 * others GetFormattedValueText formats the number, with a sign from GetAbilityPrefix. The lookups
 * accept stats without an entry and give null, 0 or the caller's fallback text instead of
 * throwing.
 */
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>Formats stats for display: icon, value and name.</summary>
[Table]
public sealed class StatsDisplayConfig : AssetDictionary<StatType, StatDisplayData>
{
    /// <summary>Default text for a stat without an entry.</summary>
    public const string Undefined = "Undefined";

    public Color ValueColor = Kit.Gold;

    public static StatsDisplayConfig Current => Tables.Get<StatsDisplayConfig>("stats_display");

    public string GetStatText(
        StatType statType,
        float value,
        StatDisplayType statDisplayType = StatDisplayType.Standard,
        bool useColor = false,
        string undefinedText = Undefined,
        bool asGlobalStat = false,
        int valueTextSizePercentage = 100,
        bool useShortenedPostfix = false)
    {
        if (GetStatDisplayData(statType) is not { } data)
        {
            return undefinedText;
        }

        string postfix = (asGlobalStat ? "Global " : "") + data.GetPostfix(useShortenedPostfix);
        // A plain-text stat has no number to show, so value, size and color are ignored and
        // ValueOnly gives the postfix, as TextOnly does.
        if (data.StatModifierType == StatModifierType.PlainText)
        {
            return statDisplayType switch
            {
                StatDisplayType.Standard => $"{data.Prefix} {postfix}",
                StatDisplayType.EmojiOnly => data.Prefix,
                StatDisplayType.TextOnly or StatDisplayType.ValueOnly => postfix,
                _ => undefinedText,
            };
        }

        string text = GetFormattedValueText(statType, value, data.StatModifierType);
        // Size and color go on the number alone, because the prefix and postfix are joined to it
        // only afterwards. At 100 percent no size markup is added.
        text = valueTextSizePercentage == 100 ? text : text.SizeByPercentage(valueTextSizePercentage);
        text = useColor ? text.Color(ValueColor) : text;
        return statDisplayType switch
        {
            StatDisplayType.Standard => $"{data.Prefix} {text} {postfix}",
            StatDisplayType.EmojiOnly => $"{data.Prefix} {text}",
            StatDisplayType.TextOnly => $"{text} {postfix}",
            StatDisplayType.ValueOnly => text,
            _ => undefinedText,
        };
    }

    public static string GetFormattedValueText(StatType statType, float value, StatModifierType modifierType) =>
        BalanceFormatter.FormatUpgradeValue(value, modifierType, prefix: GetAbilityPrefix(statType));

    /// <summary>
    /// The critical hit multiplier is a factor and reads like "x2"; other stats read as a bonus,
    /// like "+2".
    /// </summary>
    public static string GetAbilityPrefix(StatType statType) => statType == StatType.CriticalHitDamageMultiplier ? "x" : "+";

    public StatDisplayData? GetStatDisplayData(StatType statType) => Dictionary.GetValueOrDefault(statType);

    /// <summary>
    /// A stat without an entry gives 0.
    /// </summary>
    public float GetMinValueToDisplay(StatType statType) => GetStatDisplayData(statType)?.MinValueToDisplay ?? 0;

    /// <summary>All stats that have an entry, sorted by display name.</summary>
    public List<StatType> GetStatTypesInAlphabeticalOrder() =>
        [.. Enum.GetValues<StatType>().Where(Dictionary.ContainsKey).OrderBy(stat => Dictionary[stat].Postfix)];
}
