namespace Game.Mine;

/// <summary>The cells of the visible part of the mine.</summary>
public sealed class MineGridData
{
    public List<MineCellData> MineCellDatas = [];

    /// <summary>Returns the cell's data, or a new instance that is not added to the grid.</summary>
    public MineCellData GetMineCellData(int row, int column) =>
        MineCellDatas.Find(cell => cell.Row == row && cell.Column == column) ?? new() { Row = row, Column = column };

    public void SetMineCellDatas(List<MineCellData> cells) => MineCellDatas = cells;
}

public sealed class MineCellData
{
    public int Row;
    public int Column;
    public CellConfig? CellConfig;

    /// <summary>The brick's remaining health.</summary>
    public int Health;

    /// <summary>True if the player can reach the brick.</summary>
    public bool IsInteractable;

    public bool IsBrick() => CellConfig is { CellType: CellType.Brick };
}
