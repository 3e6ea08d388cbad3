using Game.Core;

namespace Game.Mine;

/// <summary>The window of cells over the endless shaft. It works on the saved cells themselves, so the save is always current.</summary>
public sealed class MineGrid
{
    /// <summary>Two rows lie below the visible ones, so that a blast can reach them.</summary>
    public const int Rows = 10, VisualRows = 8, Columns = 6, VisualColumns = Columns;

    private static readonly GridPosition[] _allCells = [.. Enumerable.Range(0, Rows * Columns).Select(static index => new GridPosition(index / Columns, index % Columns))];

    private readonly MineSystemConfiguration _configuration;
    private readonly MineSystemPersistentData _save;

    public MineGrid(MineSystemConfiguration configuration, MineSystemPersistentData save)
    {
        (_configuration, _save) = (configuration, save);
        save.MineGridData.SetMineCellDatas([.. GetAllCells().Select(position =>
            save.MineGridData.GetMineCellData(position.Row, position.Column) is { CellConfig: not null } saved ? saved : CreateCell(position))]);
    }

    private List<MineCellData> Cells => _save.MineGridData.MineCellDatas;

    public MineCellData this[GridPosition position] => Cells[position.Row * Columns + position.Column];

    /// <summary>Every position, row by row.</summary>
    public static IReadOnlyList<GridPosition> GetAllCells() => _allCells;

    public static bool IsCoordinateValid(GridPosition position) => position is { Row: >= 0 and < Rows, Column: >= 0 and < Columns };

    /// <summary>Drops the top row and moves one metre down.</summary>
    /// <returns>The new bottom row.</returns>
    public MineCellData[] ShiftGridUp()
    {
        _save.TopRowIndex++;
        Cells.RemoveRange(0, Columns);
        Cells.ForEach(static cell => cell.Row--);
        MineCellData[] row = [.. Enumerable.Range(0, Columns).Select(column => CreateCell(new(Rows - 1, column)))];
        Cells.AddRange(row);
        return row;
    }

    /// <summary>The open cells that are connected to the open cells of a row. A chest counts as open.</summary>
    public HashSet<GridPosition> FloodFill(int startRow)
    {
        var queue = new Queue<GridPosition>(GetAllCells().Where(position => position.Row == startRow && !this[position].IsBrick()));
        var region = queue.ToHashSet();
        while (queue.TryDequeue(out var position))
        {
            foreach (var neighbour in position.Neighbours.Where(neighbour => !this[neighbour].IsBrick() && region.Add(neighbour)))
            {
                queue.Enqueue(neighbour);
            }
        }

        return region;
    }

    /// <summary>The bricks around the tunnel, which is the open region that starts in the topmost visible row with an open cell.</summary>
    public (IEnumerable<GridPosition> Bricks, bool ReachesLastRow) FindInteractableCells()
    {
        // Without a tunnel, as after a jump to another depth, digging starts from the top.
        return Enumerable.Range(0, VisualRows).Select(FloodFill).FirstOrDefault(static region => region.Count > 0) is { } tunnel
            ? (tunnel.SelectMany(static position => position.Neighbours).Where(position => this[position].IsBrick()), tunnel.Any(static position => position.Row == VisualRows - 1))
            : (GetAllCells().Take(Columns), false);
    }

    public void LogAllCells() => VaskLogger.Log(
        string.Join('\n', Cells.Chunk(Columns).Select(static row => string.Join(' ', row.Select(static cell =>
            $"[{cell.Row}, {cell.Column}: {(cell.IsBrick() ? cell.CellConfig!.BrickType : "Empty")}]")))),
        LogCategoryType.Mine);

    private MineCellData CreateCell(GridPosition position)
    {
        var config = _configuration.GetCellConfig(_save.TopRowIndex + position.Row, position.Column);
        int health = config.CellType == CellType.Brick ? _configuration.GetHealth(config.BrickType) : 0;
        return new() { Row = position.Row, Column = position.Column, CellConfig = config, Health = health };
    }
}
