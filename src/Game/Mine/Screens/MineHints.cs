namespace Game.Mine.Screens;

/// <summary>Chooses a sensible cell to tap.</summary>
public static class MineHints
{
    private const int RewardWorthInRows = 3;

    /// <summary>The lit brick with the best mix of depth, reward and softness.</summary>
    public static GridPosition? FindBestBrick(MineBoard board) => MineGrid.GetAllCells()
        .Where(position => position.IsVisible && board.HasInteractableBrick(position))
        .OrderByDescending(position => position.Row - board.MineGrid[position].Health + (board.MineGrid[position].CellConfig!.RewardAmount > 0 ? RewardWorthInRows : 0))
        .Cast<GridPosition?>()
        .FirstOrDefault();
}
