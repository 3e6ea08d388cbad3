namespace Game.Mine.Screens;

/// <summary>Chooses a sensible cell to tap.</summary>
public static class MineHints
{
    /// <summary>A chest if one can be claimed; otherwise the lit brick with the best mix of depth, reward and softness.</summary>
    public static GridPosition? FindBestCell(MineBoard board) => MineGrid.Positions
        .Where(position => position.IsVisible && (board.HasClaimableChest(position) || board.HasInteractableBrick(position)))
        .OrderByDescending(board.HasClaimableChest)
        .ThenByDescending(position => position.Row - board.MineGrid[position].Health + (board.MineGrid[position].CellConfig!.RewardAmount > 0 ? 5 : 0))
        .Cast<GridPosition?>()
        .FirstOrDefault();
}
