using System.Numerics;
using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A scrolling grid with centred columns that creates only the visible rows and reuses their cells.</summary>
    public class CardGrid<TCell> : ListView
        where TCell : Element
    {
        private const float Gap = 12;

        private readonly int _columns;
        private readonly Action<TCell, int> _fill;
        private readonly List<GridRow> _rows = [];
        private int _count;

        /// <param name="create">Creates an empty cell of <paramref name="cellSize"/>.</param>
        /// <param name="fill">Shows the entry with the given index in a cell, which may have shown another before.</param>
        public CardGrid(int columns, Vector2 cellSize, Func<TCell> create, Action<TCell, int> fill)
        {
            _columns = columns;
            _fill = fill;
            Spacing = Gap;
            Padding = Gap;
            var template = new Template<GridRow>(() => CreateRow(cellSize, create));
            Count = () => (_count + columns - 1) / columns;
            SizeOf = _ => cellSize.Y;
            CellAt = (list, row) => FillRow(list.Cell(template), row * columns);
        }

        /// <summary>Every cell created so far, including the hidden ones.</summary>
        public List<TCell> Cells { get; } = [];

        /// <summary>Refills the visible cells and keeps the scroll position as far as possible.</summary>
        public void Show(int count)
        {
            float offset = MathF.Max(0, Overflow.Y) * (1 - ScrollPosition.Y);
            _count = count;
            Reload();
            if (offset > 0 && Overflow.Y > 0)
            {
                ScrollPosition = new(0, 1 - MathF.Min(1, offset / Overflow.Y));
            }
        }

        /// <summary>Scrolls to an entry and returns its cell, for tutorials and the automatic player.</summary>
        public TCell? Reveal(int index)
        {
            JumpTo(index / _columns, 0.5f, 0.5f);
            return index < _count ? _rows.Find(row => row.Active && row.FirstIndex == index - index % _columns)?.Cells[index % _columns] : null;
        }

        private GridRow CreateRow(Vector2 cellSize, Func<TCell> create)
        {
            var row = new GridRow();
            for (int i = 0; i < _columns; i++)
            {
                var cell = row.Add(create());
                cell.Anchor = Anchor.Center;
                cell.Size = cellSize;
                cell.Position = new((i - (_columns - 1) / 2f) * (cellSize.X + Gap), 0);
                row.Cells.Add(cell);
                Cells.Add(cell);
            }

            _rows.Add(row);
            return row;
        }

        private GridRow FillRow(GridRow row, int firstIndex)
        {
            row.FirstIndex = firstIndex;
            for (int i = 0; i < _columns; i++)
            {
                row.Cells[i].Active = firstIndex + i < _count;
                if (row.Cells[i].Active)
                {
                    _fill(row.Cells[i], firstIndex + i);
                }
            }

            return row;
        }

        private sealed class GridRow : Element
        {
            public List<TCell> Cells { get; } = [];

            public int FirstIndex { get; set; }
        }
    }
}
