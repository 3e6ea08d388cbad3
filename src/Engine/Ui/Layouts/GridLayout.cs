/*
 * Arranges children row by row in cells of one size, handling width (axis 0) and height (axis 1)
 * in separate calls. Measure reports the space for the column or row count, and Arrange converts
 * each child's index to a cell and an offset. Heights depend on ColumnCount, which may read the
 * resolved width, so the width pass must come first.
 */
using System.Numerics;

namespace Engine;

/// <summary>Arranges children in equally sized cells.</summary>
public class GridLayout : Layout
{
    public Vector2 Cell { get; set => Set(ref field, value); } = new(100);

    public Vector2 Spacing { get; set => Set(ref field, value); }

    /// <summary>0 derives the count from Rows, or else from the available width.</summary>
    public int Columns { get; set => Set(ref field, value); }

    /// <summary>0 uses as many rows as needed.</summary>
    public int Rows { get; set => Set(ref field, value); }

    /// <summary>The corner of the first cell.</summary>
    public Anchor Start { get; set => Set(ref field, value); } = Anchor.TopLeft;

    protected override void Measure(int axis)
    {
        int minCells, preferredCells;
        if (axis == 0)
        {
            preferredCells = Columns > 0 ? Columns : Rows > 0 ? LinesNeeded(Rows) : (int)MathF.Ceiling(MathF.Sqrt(Items.Count));
            minCells = Columns > 0 || Rows > 0 ? preferredCells : 1;
        }
        else
        {
            // Columns wins if both counts are set; Rows then has no effect.
            minCells = preferredCells = Columns <= 0 && Rows > 0 ? Rows : LinesNeeded(ColumnCount);
        }

        SetSizeRequest(axis, Length(axis, minCells) + PaddingAlong(axis), Length(axis, preferredCells) + PaddingAlong(axis));
    }

    protected override void Arrange(int axis)
    {
        int columns = ColumnCount;
        // Capped at the item count so that a single short row is aligned by its real width: 3
        // items in 5 columns occupy 3 cells.
        int used = axis == 0 ? Math.Min(columns, Items.Count) : LinesNeeded(columns);
        float start = AlignedStart(axis, Length(axis, used));
        for (int i = 0; i < Items.Count; i++)
        {
            int cell = axis == 0 ? i % columns : i / columns;
            // Offsets run from the left and top, so a start at the right or bottom mirrors the
            // index: of 4 used cells, cell 0 becomes 3.
            if (axis == 0 ? Start.Pivot.X > 0.5f : Start.Pivot.Y < 0.5f)
            {
                cell = used - 1 - cell;
            }

            PlaceItem(Items[i], axis, start + cell * (Cell[axis] + Spacing[axis]), Cell[axis]);
        }
    }

    private int ColumnCount => Columns > 0 ? Columns : Rows > 0 ? LinesNeeded(Rows) : CellsThatFit;

    /// <summary>
    /// Division rounded up: 7 items at 3 per line need 9 / 3 = 3 lines. The Max prevents division
    /// by zero.
    /// </summary>
    private int LinesNeeded(int cellsPerLine) => (Items.Count + cellsPerLine - 1) / Math.Max(1, cellsPerLine);

    private int CellsThatFit => Math.Max(1, (int)((InnerSize(0) + Spacing.X + 0.001f) / MathF.Max(0.001f, Cell.X + Spacing.X)));

    private float Length(int axis, int cells) => cells * Cell[axis] + Math.Max(0, cells - 1) * Spacing[axis];
}
