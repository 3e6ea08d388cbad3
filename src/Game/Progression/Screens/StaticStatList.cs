/*
 * Lists total bonuses by letting the list view pull its rows from _rows through the callbacks set
 * in the constructor. Show replaces the rows and reloads. FittingHeight depends on the current
 * rows, so read it after Show, as StatTotalsDialog does by filling the list first.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>A scrolling list of total bonuses, one row per stat.</summary>
public sealed class StaticStatList : ListView
{
    private const float RowHeight = 92;
    /// <summary>
    /// Caps the height, not the number of rows. Three rows fit in 3 * (92 + 10) + 6 = 312, while
    /// ten or more give 1026.
    /// </summary>
    private const int MaxVisibleRows = 10;

    private readonly Kit.Paragraph _emptyText = new("-", 44) { Anchor = Anchor.Fill };
    private List<(StatDisplayData Display, StatModification Stat)> _rows = [];

    public StaticStatList()
    {
        var template = new Template<Kit.StatRow>(static () => new Kit.StatRow { Size = new(0, RowHeight) });
        Spacing = 10;
        Padding = 6;
        Count = () => _rows.Count;
        SizeOf = _ => RowHeight;
        CellAt = (list, index) => Fill(list.Cell(template), index);
        Add(_emptyText);
    }

    /// <summary>The height that shows the rows without a gap below them, within the limits of a dialog.</summary>
    public float FittingHeight => Math.Clamp(_rows.Count, 2, MaxVisibleRows) * (RowHeight + Spacing) + Padding;

    public void Show(IEnumerable<StatModification> stats)
    {
        var display = StatsDisplayConfig.Current.Dictionary;
        // Stats without display data are dropped here, which lets Fill rely on every row having
        // some.
        _rows = [.. stats.Where(stat => display.ContainsKey(stat.StatType)).Select(stat => (display[stat.StatType], stat))];
        _emptyText.Active = _rows.Count == 0;
        Reload();
    }

    private Kit.StatRow Fill(Kit.StatRow row, int index)
    {
        var (display, stat) = _rows[index];
        row.Emoji.Text = display.Prefix;
        row.NameLabel.Text = display.Postfix;
        row.ValueLabel.Text = StatsDisplayConfig.GetFormattedValueText(stat.StatType, stat.Value, display.StatModifierType);
        return row;
    }
}
