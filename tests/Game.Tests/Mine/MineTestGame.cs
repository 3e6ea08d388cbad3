using Engine;
using Game.App;
using Game.Mine;
using Game.Mine.Screens;
using Game.Ui;
using Newtonsoft.Json;

namespace Game.Tests.Mine;

/// <summary>Shortcuts that the mine's tests share.</summary>
internal static class MineTestGame
{
    public static MineBoard Board => MineManager.Instance.MineBoard;

    public static MinePanel Panel => UIManager.Instance.GetScreen<MinePanel>();

    public static TestGame StartInMine(Action<VaskDB>? save = null)
    {
        var game = TestGame.Start(timeline: 2, era: 4, save: save);
        game.EnterMine();
        return game;
    }

    public static void EnterMine(this TestGame game)
    {
        game.Run(Game.Tools.Bot.CloseModals());
        MineManager.Instance.EnterMineEnvironment();
        game.Wait(0.1f);
    }

    public static void Run(this TestGame game, IEnumerator<Wait> steps)
    {
        var routine = game.Host.Run(steps);
        game.WaitUntil(() => routine.IsDone, timeout: 300);
        Assert.Null(routine.Error);
    }

    public static void TapCell(this TestGame game, int row, int column) => game.Run(Game.Tools.Bot.TapAt(Panel.BoardView.GridToWorldPosition(new(row, column))));

    public static void DragTool(this TestGame game, MineCellEffectorButton button, int row, int column)
    {
        game.Host.Press(button.GetCanvasCenter());
        game.Host.Move(Panel.BoardView.GridToWorldPosition(new(row, column)));
        game.Host.Release();
        game.Wait(0.1f);
    }

    public static void Place(this VaskDB save, int row, int column, CellConfig cell, int health = 0) =>
        save.MineSystemPersistentData.MineGridData.MineCellDatas.Add(new() { Row = row, Column = column, CellConfig = cell, Health = health });

    public static CellConfig Brick(BrickType type, float reward) => new() { CellType = CellType.Brick, BrickType = type, RewardAmount = reward };

    public static string Snapshot(this TestGame game) => JsonConvert.SerializeObject(game.Data.MineSystemPersistentData);
}
