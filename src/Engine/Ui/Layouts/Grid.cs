/*
 * Lays children out in equal cells, one axis at a time: 0 is horizontal, 1 vertical. Measure turns
 * the column and row counts into a least and a wanted length, then Place works out each child's
 * cell and offset. Widths must be settled before heights, because the columns that fit decide how
 * many rows are needed.
 */
using System.Numerics;

namespace Engine;

/// <summary>Children in cells of one size.</summary>
public class Grid : Layout
{
    public Vector2 Cell { get; set => Set(ref field, value); } = new(100);

    public Vector2 Spacing { get; set => Set(ref field, value); }

    /// <summary>0: as many as fit, or as the rows need.</summary>
    public int Columns { get; set => Set(ref field, value); }

    /// <summary>0: as many as are needed.</summary>
    public int Rows { get; set => Set(ref field, value); }

    /// <summary>The corner where the first child stands.</summary>
    public Pin Start { get; set => Set(ref field, value); } = Pin.TopLeft;

    /// <summary>Fill columns first, then go sideways.</summary>
    public bool ByColumn { get; set => Set(ref field, value); }

    protected override void Measure(int axis)
    {
        int least = 1, wanted;
        if (axis == 0)
        {
            // With neither count set, the wish is a near-square: 10 children want 4 columns (3.16
            // rounded up) but accept 1.
            wanted = Columns > 0 ? Columns : Rows > 0 ? Needed(Rows) : (int)MathF.Ceiling(MathF.Sqrt(Items.Count));
            least = Columns > 0 || Rows > 0 ? wanted : 1;
        }
        else
        {
            least = wanted = Columns <= 0 && Rows > 0 ? Rows : Needed(ColumnsNow);
        }

        Want(axis, Length(axis, least) + PaddingAlong(axis), Length(axis, wanted) + PaddingAlong(axis));
    }

    protected override void Place(int axis)
    {
        int columns = ColumnsNow, rows = ByColumn ? RowsNow : Needed(columns);
        int used = axis == 0
            ? ByColumn ? Needed(rows) : Math.Min(columns, Items.Count)
            : ByColumn ? Math.Min(rows, Items.Count) : rows;
        float start = StartOf(axis, Length(axis, used));
        for (int i = 0; i < Items.Count; i++)
        {
            // The division picks the line, the remainder the position within it. With ByColumn and
            // 3 rows, child 5 gets column 5 / 3 = 1 and row 5 % 3 = 2.
            int cell = (axis == 0) == ByColumn ? i / (ByColumn ? rows : columns) : i % (ByColumn ? rows : columns);
            if (axis == 0 ? Start.Pivot.X > 0.5f : Start.Pivot.Y < 0.5f)
            {
                cell = used - 1 - cell;
            }

            Put(Items[i], axis, start + cell * (Cell[axis] + Spacing[axis]), Cell[axis]);
        }
    }

    private int ColumnsNow => Columns > 0 ? Columns : Rows > 0 ? Needed(Rows) : Fitting(0);

    private int RowsNow => Rows > 0 ? Rows : Columns > 0 ? Needed(Columns) : Fitting(1);

    private int Needed(int inEach) => (Items.Count + inEach - 1) / Math.Max(1, inEach);

    /// <summary>
    /// One gap is added because n cells have only n - 1 gaps: 320 units with cells of 100 and gaps
    /// of 10 give 330 / 110 = 3.
    /// </summary>
    private int Fitting(int axis) =>
        Math.Max(1, (int)((Inner(axis) + Spacing[axis] + 0.001f) / MathF.Max(0.001f, Cell[axis] + Spacing[axis])));

    private float Length(int axis, int cells) => cells * Cell[axis] + Math.Max(0, cells - 1) * Spacing[axis];
}
