using Game.Data;

namespace Game.Mine;

/// <summary>A move that has been paid and applied in full, for the screen to replay.</summary>
/// <param name="Steps">What the tool did to each cell, at the cell's position before any scrolling.</param>
/// <param name="NewRows">The rows that entered the window from below, one per shift.</param>
public sealed record MineMove(MineCellEffector Tool, GridPosition Target, List<List<MineHit>> Steps, List<MineCellData[]> NewRows);

/// <param name="Brick">The brick that was hit; null if the cell was open.</param>
/// <param name="Paid">The amount of <see cref="Currency"/> that was credited.</param>
public readonly record struct MineHit(GridPosition Position, CellConfig? Brick, bool IsBroken, float Paid = 0)
{
    public CurrencyType Currency => MineUtils.MineBrickTypeToCurrencyType(Brick?.BrickType ?? BrickType.None);
}
