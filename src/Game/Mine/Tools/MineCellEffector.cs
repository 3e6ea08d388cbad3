using Game.Data;

namespace Game.Mine;

/// <summary>A tool, and the shape that it digs.</summary>
public sealed class MineCellEffector
{
    private const int BlastRadius = 2;
    private const int LastRow = MineGrid.VisualRows - 1;

    public static readonly MineCellEffector PickaxeEffector = new(CurrencyType.Pickaxe, static target => [[target]]);
    public static readonly MineCellEffector DrillEffector = new(CurrencyType.Drill, GetShaft);
    public static readonly MineCellEffector DynamiteEffector = new(CurrencyType.Dynamite, GetDiamond);

    private readonly Func<GridPosition, IEnumerable<IEnumerable<GridPosition>>> _shape;

    private MineCellEffector(CurrencyType currencyType, Func<GridPosition, IEnumerable<IEnumerable<GridPosition>>> shape) =>
        (CurrencyType, _shape) = (currencyType, shape);

    public CurrencyType CurrencyType { get; }

    /// <summary>A booster breaks every brick in its shape outright, lit or dark.</summary>
    public bool IsBooster => CurrencyType != CurrencyType.Pickaxe;

    /// <summary>The cells inside the grid that the tool covers, grouped into the steps in which it reaches them.</summary>
    public List<List<GridPosition>> GetAffectedCoordinates(GridPosition target) =>
        [.. _shape(target).Select(static step => step.Where(MineGrid.IsCoordinateValid).ToList())];

    /// <summary>The whole visible column, wherever the drill is dropped; it widens at the bottom.</summary>
    private static IEnumerable<IEnumerable<GridPosition>> GetShaft(GridPosition target) =>
    [
        .. Enumerable.Range(0, LastRow).Select(row => new[] { target with { Row = row } }),
        [new(LastRow, target.Column), new(LastRow, target.Column - 1), new(LastRow, target.Column + 1)],
    ];

    private static IEnumerable<IEnumerable<GridPosition>> GetDiamond(GridPosition target) => Enumerable.Range(0, BlastRadius + 1).Select(
        distance => MineGrid.GetAllCells().Where(position => Math.Abs(position.Row - target.Row) + Math.Abs(position.Column - target.Column) == distance));
}
