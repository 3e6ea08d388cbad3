using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>A scrolling list of total bonuses, one row per stat.</summary>
public sealed class StaticStatList : ListView
{
    private const float RowHeight = 92;
    private const int MaxVisibleRows = 10;

    private List<(StatDisplayData Stat, string Value)> _rows = [];

    public StaticStatList()
    {
        var template = new Template<Kit.StatRow>(static () => new Kit.StatRow { Size = new(0, RowHeight) });
        Spacing = 10;
        Padding = 6;
        Count = () => _rows.Count;
        SizeOf = _ => RowHeight;
        CellAt = (list, index) => Fill(list.Cell(template), index);
    }

    /// <summary>The height that shows the rows without a gap below them, within the limits of a dialog.</summary>
    public float FittingHeight => Math.Clamp(_rows.Count, 2, MaxVisibleRows) * (RowHeight + Spacing) + Padding;

    public void Show(IEnumerable<StatModification> stats) =>
        Show(stats.Select(static stat => (stat.StatType, BonusText.FormatUpgradeValue(stat.Value, stat.StatType))));

    public void Show(IEnumerable<(StatType Stat, string Value)> stats)
    {
        var display = StatsDisplayConfig.Current.Dictionary;
        _rows = [.. stats.Where(row => display.ContainsKey(row.Stat)).Select(row => (display[row.Stat], row.Value))];
        Reload();
    }

    private Kit.StatRow Fill(Kit.StatRow row, int index)
    {
        var (stat, value) = _rows[index];
        row.Emoji.Text = stat.Prefix;
        row.NameLabel.Text = stat.Postfix;
        row.ValueLabel.Text = value;
        return row;
    }
}
