namespace Game.Mine;

/// <summary>A position in the board's window; row 0 is the top.</summary>
public readonly record struct GridPosition(int Row, int Column)
{
    public bool IsVisible => Row is >= 0 and < MineGrid.VisualRows && Column is >= 0 and < MineGrid.VisualColumns;

    public IEnumerable<GridPosition> Neighbours =>
        new GridPosition[] { new(Row, Column - 1), new(Row, Column + 1), new(Row - 1, Column), new(Row + 1, Column) }.Where(MineGrid.IsCoordinateValid);
}
