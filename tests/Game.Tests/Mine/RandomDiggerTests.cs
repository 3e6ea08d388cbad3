using Engine;
using Game.Data;
using Game.Mine;
using Game.Ui;
using static Game.Tests.Mine.MineTestGame;

namespace Game.Tests.Mine;

/// <summary>Most moves go straight to the rules, for speed. Somewhere on the way, a booster is used on the screen, and the game is killed after the visit.</summary>
public sealed class RandomDiggerTests
{
    private const int Depth = 2000;

    private static readonly CurrencyType[] _currencies =
        [CurrencyType.Pickaxe, CurrencyType.Drill, CurrencyType.Dynamite, CurrencyType.TalentTicket1, CurrencyType.TalentTicket2, CurrencyType.Diamond, CurrencyType.PetFood];

    private readonly Dictionary<CurrencyType, float> _expected = _currencies.ToDictionary(static currency => currency, static _ => 50_000f);

    public static TheoryData<int> Seeds => [.. Enumerable.Range(0, 20)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void ThereIsAlwaysAMoveAndEveryBalanceAddsUp(int seed)
    {
        using var game = TestGame.Start(timeline: 2, era: 4);
        var rng = new Rng(seed);
        Array.ForEach(_currencies, currency => game.SetBalance(currency, _expected[currency]));
        DigTo(1 + rng.NextInt(Depth), rng);
        LeaveAfterABlast(game, rng);
        string left = game.Snapshot();
        game.RestartAfterKill();
        game.EnterMine();
        Assert.Equal(left, game.Snapshot());
        DigTo(Depth, rng);
        Assert.Equal(_expected, _currencies.ToDictionary(static currency => currency, game.Balance));
    }

    private void DigTo(int depth, Rng rng)
    {
        while (MineManager.GetMineMeter() < depth)
        {
            DigAtRandom(rng);
        }
    }

    private void DigAtRandom(Rng rng)
    {
        foreach (var (type, amount) in MineGrid.GetAllCells().Where(Board.HasClaimableChest).SelectMany(Board.Claim))
        {
            _expected[type.AsCurrencyType()] += amount;
        }

        var lit = MineGrid.GetAllCells().Where(static position => position.IsVisible && Board.HasInteractableBrick(position)).ToList();
        Assert.NotEmpty(lit);
        var tool = rng.NextInt(8) switch { 0 => MineCellEffector.DrillEffector, 1 => MineCellEffector.DynamiteEffector, _ => MineCellEffector.PickaxeEffector };
        var target = tool.IsBooster ? MineGrid.GetAllCells()[rng.NextInt(48)] : lit[Math.Max(rng.NextInt(lit.Count), rng.NextInt(lit.Count))];
        Book(tool, () => Board.OnBoardChanged(tool, target));
    }

    private void LeaveAfterABlast(TestGame game, Rng rng)
    {
        game.EnterMine();
        var button = Panel.Toolbar.Buttons[1 + rng.NextInt(2)];
        Book(button.MineCellEffector, () => game.DragTool(button, 7, rng.NextInt(MineGrid.Columns)));
        game.WaitUntil(static () => !Panel.BoardView.IsBoardAnimationPlaying);
        game.Tap(Panel.BackButton);
        Assert.All(_currencies, static currency => Assert.Equal(0, UIManager.Instance.CurrencyUIController.GetWithheldAmount(currency)));
    }

    /// <summary>Expects one tool to be spent, and the reward of every brick that is gone after the move.</summary>
    private void Book(MineCellEffector tool, Action move)
    {
        var bricks = MineGrid.GetAllCells().Select(static position => Board.MineGrid[position])
            .Where(static cell => cell.CellConfig!.RewardAmount > 0).ToDictionary(static cell => cell, static cell => cell.CellConfig!);
        move();
        _expected[tool.CurrencyType]--;
        foreach (var (_, brick) in bricks.Where(static pair => !pair.Key.IsBrick()))
        {
            _expected[MineUtils.MineBrickTypeToCurrencyType(brick.BrickType)] += brick.RewardAmount;
        }
    }
}
