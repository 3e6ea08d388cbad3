/*
 * Turns the crowd's stats into bonuses and lists the positive ones that have display data, sorted
 * by prefix. Init and UpdateStatsText both rebuild the lines from the current stats. Rows are
 * created on demand and reused by index, so only their texts and active flags change. The content
 * has no fitter, so its height and the window's are computed from the line count.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Screens;

/// <summary>Lists every bonus that the crowd has, from all stat sources.</summary>
public sealed class IdleStatsInfoDialog : DialogBase
{
    private const float Width = 860, RowHeight = 92, RowGap = 10, Chrome = 200;

    /// <summary>Cuts a row in half, which shows that there are more.</summary>
    private const float MaxHeight = Chrome + 11.5f * (RowHeight + RowGap);

    private readonly List<Kit.StatRow> _rows = [];
    private readonly ScrollView _scrollView = new ScrollView { Content = { Fitter = null } }.Inset(0, 26, 0, 0);

    public IdleStatsInfoDialog()
        : base("STATS", UIColor.Blue, Width, MaxHeight) =>
        Window.Body.Add(_scrollView);

    /// <summary>
    /// Gives the bonus as a fraction, with 0 for no bonus, which is what the filter in
    /// UpdateStatsText relies on. An Income stat of 1.5 becomes 0.5.
    /// </summary>
    public static float GetStatValue(StatType statType)
    {
        var stats = StatsCalculator.Instance;
        return statType switch
        {
            // Relative to a new player's, so that what the upgrades have added counts.
            StatType.FireRate or StatType.Income or StatType.AddWarrior or StatType.WarriorUpgrade => stats.GetStat(statType, StatSourceFlag.CrowdOnly) - 1,
            StatType.Range => stats.GetStat(statType, StatSourceFlag.CrowdOnly) / PlayerData.DefaultRange - 1,
            _ => stats.GetStatMultiplier(statType, StatSourceFlag.CrowdOnly) - stats.GetStatBaseMultiplier(statType),
        };
    }

    public override void Init()
    {
        base.Init();
        UpdateStatsText();
    }

    public void UpdateStatsText()
    {
        var config = StatsDisplayConfig.Current;
        List<(string Icon, string Name, string Value)> lines =
        [
            .. Enum.GetValues<StatType>()
                .Where(stat => GetStatValue(stat) > 0 && config.GetStatDisplayData(stat) != null)
                .OrderBy(stat => config.GetStatDisplayData(stat)!.Prefix, StringComparer.Ordinal)
                .Select(stat => Describe(stat, config.GetStatDisplayData(stat)!)),
        ];
        // Running to the larger count also switches off rows left from a longer list: with 5 rows
        // and 3 lines, the last two are hidden.
        for (int i = 0; i < Math.Max(lines.Count, _rows.Count); i++)
        {
            var row = i < _rows.Count ? _rows[i] : AddRow();
            row.Active = i < lines.Count;
            if (row.Active)
            {
                (row.Emoji.Text, row.NameLabel.Text, row.ValueLabel.Text) = lines[i];
            }
        }

        // Eleven lines need 1122 and a window of 1322. Twelve would need 1424, so the window stops
        // at 1373 and the list scrolls.
        float height = lines.Count * (RowHeight + RowGap);
        _scrollView.Content.Anchor = Anchor.FillTop;
        _scrollView.Content.Size = new(0, height);
        _scrollView.Content.Position = default;
        Window.Frame.Size = new(Width, MathF.Min(MaxHeight, height + Chrome));
    }

    /// <summary>A plain text has no value beside the name.</summary>
    private static (string Icon, string Name, string Value) Describe(StatType stat, StatDisplayData data) => (data.Prefix, data.Postfix,
        data.StatModifierType == StatModifierType.PlainText ? "" : StatsDisplayConfig.Current.GetStatText(stat, GetStatValue(stat), StatDisplayType.ValueOnly));

    private Kit.StatRow AddRow()
    {
        // The position uses the count before the row is added, so the third row sits at -204.
        var row = new Kit.StatRow { Anchor = Anchor.FillTop, Size = new(0, RowHeight), Position = new(0, -_rows.Count * (RowHeight + RowGap)) };
        _scrollView.Content.Add(row);
        _rows.Add(row);
        return row;
    }
}
