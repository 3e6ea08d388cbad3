namespace Game.Mine;

/// <summary>A position in the board's window; row 0 is the top.</summary>
public readonly record struct GridPosition(int Row, int Column)
{
    public bool IsInGrid => Row is >= 0 and < MineGrid.Rows && Column is >= 0 and < MineGrid.Columns;

    public bool IsVisible => IsInGrid && Row < MineGrid.VisualRows;

    public IEnumerable<GridPosition> Neighbours =>
        new GridPosition[] { new(Row, Column - 1), new(Row, Column + 1), new(Row - 1, Column), new(Row + 1, Column) }.Where(static position => position.IsInGrid);
}
