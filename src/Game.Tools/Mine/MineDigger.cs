using Engine;
using Game.Mine;
using Game.Mine.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Digs by tapping the mine's real screen.</summary>
internal static class MineDigger
{
    public static MinePanel Panel => UIManager.Instance.GetScreen<MinePanel>();

    /// <summary>Taps the most promising cells with the pickaxe, until it is used up.</summary>
    public static IEnumerator<Wait> Dig(int moves, float pauseSeconds = 0)
    {
        for (int i = 0; i < moves && Panel.Toolbar.PickaxeMineEffectorButton.IsAffordable() && FindCell(MineManager.Instance.MineBoard) is { } cell; i++)
        {
            yield return Wait.For(TapCell(cell));
            yield return Wait.Seconds(pauseSeconds);
        }
    }

    /// <summary>Uses one booster where it breaks the most.</summary>
    public static IEnumerator<Wait> Use(MineCellEffector booster)
    {
        var grid = MineManager.Instance.MineBoard.MineGrid;
        yield return Wait.For(Bot.Tap(Panel.Toolbar.Find(booster.CurrencyType)!));
        yield return Wait.For(TapCell(MineGrid.GetAllCells().Where(position => position.IsVisible && grid[position].IsBrick())
            .MaxBy(target => booster.GetAffectedCoordinates(target).Sum(step => step.Sum(position => grid[position].Health)))));
    }

    private static GridPosition? FindCell(MineBoard board) =>
        MineGrid.GetAllCells().Where(position => position.IsVisible && board.HasClaimableChest(position)).Cast<GridPosition?>().FirstOrDefault() ?? MineHints.FindBestBrick(board);

    private static IEnumerator<Wait> TapCell(GridPosition cell)
    {
        yield return Wait.For(Bot.WaitFor(static () => Bot.CanTap(Panel.BoardView), "the mine's board"));
        yield return Wait.For(Bot.TapAt(Panel.BoardView.GridToWorldPosition(cell)));
        yield return Wait.For(Bot.WaitFor(static () => !Panel.BoardView.IsBoardAnimationPlaying, "the move to end"));
        yield return Wait.For(Bot.CloseModals());
    }
}
