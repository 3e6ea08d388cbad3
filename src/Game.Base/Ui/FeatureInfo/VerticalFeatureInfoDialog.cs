/*
 * Lays out steps in a grid that gives each row the full body width, and animates it row by row.
 * The constructor sizes the window from the row count and fills the row lists, which InsertSteps
 * later walks in order.
 */
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Steps in up to four rows; the steps of a row appear together. A feature derives a class that passes its rows.</summary>
public abstract class VerticalFeatureInfoDialog : FeatureInfoDialog
{
    private const float RowHeight = 284, RowGap = 52, Spacing = 25;

    private readonly List<List<VerticalFeatureInfoView>> _rows = [];

    protected VerticalFeatureInfoDialog(string title, UIColor color, params FeatureViewGroup[] rows)
        : base(title, color, rows.Length * (RowHeight + RowGap) - RowGap)
    {
        for (int row = 0; row < rows.Length; row++)
        {
            var steps = rows[row].ViewDatas;
            // Adding one spacing makes the last column end at the body's edge: three steps get
            // (840 + 25) / 3 = 288.3 each, of which 263.3 is the view.
            float share = (BodyWidth + Spacing) / steps.Count;
            _rows.Add([]);
            for (int i = 0; i < steps.Count; i++)
            {
                var view = new VerticalFeatureInfoView(steps[i], color, GetFeatureInfoHorizontalPosition(i, steps.Count), isFirstSibling: row == 0);
                _rows[row].Add(Window.Body.Add(view.At(i * share, 32 + row * (RowHeight + RowGap), share - Spacing, RowHeight)));
            }
        }
    }

    /// <summary>
    /// A single step is in the middle; of three, index 0 is left, 1 middle and 2 right.
    /// </summary>
    public static FeatureInfoViewHorizontalPosition GetFeatureInfoHorizontalPosition(int index, int groupCount) => index switch
    {
        0 when groupCount > 1 => FeatureInfoViewHorizontalPosition.Left,
        > 0 when index == groupCount - 1 => FeatureInfoViewHorizontalPosition.Right,
        _ => FeatureInfoViewHorizontalPosition.Middle,
    };

    /// <summary>
    /// The latest end in a row is the start of the next one. Max throws on an empty sequence, so
    /// each row needs at least one step.
    /// </summary>
    protected override float InsertSteps(Sequence sequence, float time) =>
        _rows.Aggregate(time, (start, row) => row.Max(view => view.InsertInitSequence(sequence, start)));
}
