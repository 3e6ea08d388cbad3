namespace Game;

/// <summary>The cells of the visible part of the mine.</summary>
public sealed class MineGridData
{
    public List<MineCellData> MineCellDatas = [];

    /// <summary>The cell's data, or new data that belongs to no grid yet.</summary>
    public MineCellData GetMineCellData(int row, int column) =>
        MineCellDatas.Find(cell => cell.Row == row && cell.Column == column) ?? new() { Row = row, Column = column };

    public void SetMineCellDatas(List<MineCellData> cells) => MineCellDatas = cells;
}

public sealed class MineCellData
{
    public int Row;
    public int Column;
    public CellConfig? CellConfig;

    /// <summary>What is left of a brick.</summary>
    public int Health;

    /// <summary>A brick that can be reached.</summary>
    public bool IsInteractable;
}
