using Engine;
using Game.Data;
using Game.Mine;
using Game.Mine.Screens;
using Game.Tools;
using Game.Ui;
using static Game.Tests.Mine.MineTestGame;

namespace Game.Tests.Mine;

public sealed class MineScreenTests
{
    [Fact]
    public void APickaxeIsSpentOnlyOnLitBricksAndTheLastHitPays()
    {
        using var game = StartInMine(static save => save.Place(6, 0, Brick(BrickType.StoneCoal, 12), health: 3));
        game.TapCell(2, 2);
        Assert.Contains("Cannot use on blank cells!", game.VisibleTexts);
        game.TapCell(7, 0);
        Assert.Contains("Cannot use on dark spaces!", game.VisibleTexts);
        foreach (int coal in new[] { 0, 0, 12 })
        {
            game.TapCell(6, 0);
            Assert.Equal(coal, game.Balance(CurrencyType.TalentTicket1));
        }

        Assert.Equal("22/25", Panel.Toolbar.Buttons[0].AmountText);
        game.SetBalance(CurrencyType.Pickaxe, 0);
        game.TapCell(7, 0);
        Assert.True(game.Find<OutOfPickaxeOfferDialog>().IsEnabled);
    }

    [Fact]
    public void FoundToolsAreCountedWhenTheyLandAndAnEmptyToolOffersAVideo()
    {
        using var game = StartInMine(static save =>
        {
            save.Place(6, 0, Brick(BrickType.SoilDrill, 7), health: 1);
            save.PlayerData.MineDynamite = 0;
        });
        game.TapCell(6, 0);
        Assert.Equal((8, "1"), (game.Balance(CurrencyType.Drill), Panel.Toolbar.Buttons[1].AmountText));
        game.Wait(1);
        Assert.Equal("8", Panel.Toolbar.Buttons[1].AmountText);

        game.Tap(Panel.Toolbar.Buttons[2]);
        game.Run(Bot.CloseModals());
        game.WaitUntil(static () => Panel.Toolbar.Buttons[2].AmountText == "1");
    }

    [Fact]
    public void LeavingDuringADraggedBlastLosesNothing()
    {
        using var game = StartInMine();
        game.Host.Press(Panel.Toolbar.Buttons[2].GetCanvasCenter());
        game.Host.Move(Panel.BoardView.ToCanvas(new(7, 4)));
        game.Host.Release();
        game.Wait(0.1f);
        Assert.True(Panel.BoardView.IsBoardAnimationPlaying);
        Assert.Equal((0, MineCellEffector.Pickaxe), (game.Balance(CurrencyType.Dynamite), Panel.InputController.SelectedTool));
        game.Tap(Panel.BackButton);
        Assert.Equal(State.Menu, UIManager.Instance.CurrentState);
        Assert.NotNull(Camera.Main);
        string left = game.Snapshot();

        game.EnterMine();
        Assert.False(Panel.BoardView.IsBoardAnimationPlaying);
        game.RestartAfterKill();
        game.EnterMine();
        Assert.Equal(left, game.Snapshot());
        Assert.Contains("11m", game.VisibleTexts);
    }

    [Fact]
    public void TheViewMatchesTheRulesAfterRandomMovesAndExits()
    {
        using var game = StartInMine(static save => (save.PlayerData.MinePickaxe, save.PlayerData.MineDrill, save.PlayerData.MineDynamite) = (500, 50, 50));
        var rng = new Rng(3);
        while (MineManager.GetMineMeter() < 140)
        {
            game.Tap(Panel.Toolbar.Buttons[Math.Max(0, rng.NextInt(6) - 3)]);
            game.TapCell(4 + rng.NextInt(4), rng.NextInt(6));
            game.Run(Bot.CloseModals());
            if (rng.NextInt(4) == 0)
            {
                game.Wait(rng.NextFloat());
                game.Tap(Panel.BackButton);
                game.EnterMine();
            }

            game.WaitUntil(static () => !Panel.BoardView.IsBoardAnimationPlaying);
            Assert.Equal(MineManager.GetMineMeter(), Panel.DisplayedDepth);
            Assert.All(MineGrid.Positions, static position => Assert.Same(Board.MineGrid[position], Panel.BoardView[position].Cell));
        }

        game.Wait(4);
        Assert.Equal($"{game.Balance(CurrencyType.Drill)}", Panel.Toolbar.Buttons[1].AmountText);
    }

    [Fact]
    public void AChestPaysOnceEvenAfterAKill()
    {
        using var game = StartInMine(static save => save.Place(5, 1, new() { CellType = CellType.ChestReward }));
        game.TapCell(5, 1);
        game.RestartAfterKill();
        game.EnterMine();
        game.TapCell(5, 1);
        Assert.Equal(30, game.Balance(CurrencyType.TalentTicket1));
    }

    [Fact]
    public void ARestingMineAllocatesNothing()
    {
        using var game = StartInMine();
        game.TapCell(6, 0);
        game.AdvanceClock(TimeSpan.FromSeconds(1));
        game.Wait(4);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Time.DateOffset += TimeSpan.FromSeconds(1); // the countdown changes
        for (int frame = 0; frame < 150; frame++)
        {
            game.Host.Step();
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void TheAutomaticPlayerDigsAndClaimsTheFund()
    {
        using var game = TestGame.Start(timeline: 2, era: 4);
        game.Run(Bot.Settle());
        game.Run(new MineBot().BetweenRuns());
        game.Run(Bot.Settle());
        Assert.True(MineManager.GetMineMeter() > 20);
        Assert.False(MineManager.Instance.MineFundController.IsAnyRewardClaimable());
    }
}
