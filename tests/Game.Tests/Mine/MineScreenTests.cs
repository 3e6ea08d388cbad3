using System.Numerics;
using Engine;
using Game.Core;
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
        game.Wait(1);
        foreach (int coal in new[] { 0, 0, 12 })
        {
            game.TapCell(6, 0);
            Assert.Equal(coal, game.Balance(CurrencyType.TalentTicket1));
        }

        game.TapCell(6, 0);
        Assert.DoesNotContain("Cannot use on blank cells!", game.VisibleTexts); // one tap too many
        Assert.Equal("22/25", Panel.Toolbar.PickaxeMineEffectorButton.AmountText);
        game.SetBalance(CurrencyType.Pickaxe, 0);
        game.Wait(1);
        game.TapCell(2, 2);
        Assert.DoesNotContain("Cannot use on blank cells!", game.VisibleTexts);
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
        Assert.Equal((8, "1"), (game.Balance(CurrencyType.Drill), Panel.Toolbar.DrillMineEffectorButton.AmountText));
        game.Wait(1);
        Assert.Equal("8", Panel.Toolbar.DrillMineEffectorButton.AmountText);

        game.Tap(game.VisibleTexts.Single(static text => text.EndsWith("2/2", StringComparison.Ordinal)));
        game.Run(Bot.CloseModals());
        game.WaitUntil(static () => Panel.Toolbar.DynamiteMineEffectorButton.AmountText == "1");
    }

    [Fact]
    public void TheWayOutOpensAfterTheReplayOfAMoveAndSavesTheMine()
    {
        using var game = StartInMine();
        game.DragTool(Panel.Toolbar.DynamiteMineEffectorButton, 7, 4);
        Assert.True(Panel.BoardView.IsBoardAnimationPlaying);
        Assert.Equal((0, MineCellEffector.PickaxeEffector), (game.Balance(CurrencyType.Dynamite), Panel.InputController.SelectedTool));
        game.Tap(Panel.BackButton);
        Assert.Equal(State.MineGameplay, UIManager.Instance.CurrentState);
        game.WaitUntil(static () => !Panel.BoardView.IsBoardAnimationPlaying);
        game.Tap(Panel.BackButton);
        Assert.Equal(State.Menu, UIManager.Instance.CurrentState);
        Assert.NotNull(Camera.Main);
        string left = game.Snapshot();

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
            Assert.All(MineGrid.GetAllCells(), static position => Assert.Same(Board.MineGrid[position], Panel.BoardView[position].Cell));
        }

        game.Wait(4);
        Assert.Equal($"{game.Balance(CurrencyType.Drill)}", Panel.Toolbar.DrillMineEffectorButton.AmountText);
    }

    [Fact]
    public void AChestPaysOnceEvenAfterAKill()
    {
        using var game = StartInMine(static save => save.Place(5, 1, new() { CellType = CellType.ChestReward }));
        game.TapCell(5, 1);
        game.RestartAfterKill();
        game.EnterMine();
        game.TapCell(5, 1);
        Assert.Equal(20, game.Balance(CurrencyType.TalentTicket1));
    }

    [Fact]
    public void TheHeaderCountsABlastsRewardsOnlyAsTheyArrive()
    {
        using var game = StartInMine(static save =>
        {
            save.Place(6, 2, Brick(BrickType.SoilCoal, 5), health: 1);
            save.Place(7, 3, Brick(BrickType.StoneCoal, 12), health: 3);
        });
        var label = UIManager.Instance.CurrencyUIController.GetActiveLabel(CurrencyType.TalentTicket1, out _)!;
        game.DragTool(Panel.Toolbar.DynamiteMineEffectorButton, 6, 2);
        List<int> shown = [];
        for (int frame = 0; frame < 240; frame++)
        {
            game.Host.Step();
            shown.Add(int.Parse(label.View.Visible ? label.View.Text : game.Find<CurrencyAnimationLabel>().View.Text));
        }

        Assert.Equal(shown.Order(), shown);
        Assert.Equal((0, game.Balance(CurrencyType.TalentTicket1)), (shown[0], shown[^1]));
    }

    [Fact]
    public void AClaimedChestStaysGoneWhileABlastScrollsItOut()
    {
        using var game = StartInMine(static save => save.Place(0, 4, new() { CellType = CellType.ChestReward }));
        game.TapCell(0, 4);
        game.Run(Bot.CloseModals());
        var chest = Panel.BoardView[new(0, 4)];
        game.DragTool(Panel.Toolbar.DrillMineEffectorButton, 3, 4);
        game.Wait(0.3f);
        Assert.True(MineManager.GetMineMeter() > Panel.DisplayedDepth);
        Assert.Null(chest.FindInTree<Kit.Rays>());
    }

    [Fact]
    public void ATapRightAfterTheEntryOrAScrollDoesNotDig()
    {
        using var game = TestGame.Start(timeline: 2, era: 4, isPlayedByHand: true);
        game.EnterMine();
        Assert.Equal(0, SpentOnATap());
        game.Wait(0.4f);
        Assert.Equal(1, SpentOnATap());

        game.DragTool(Panel.Toolbar.DrillMineEffectorButton, 3, 4);
        game.WaitUntil(static () => !Panel.BoardView.IsBoardAnimationPlaying);
        Assert.Equal(0, SpentOnATap());
        game.Wait(0.4f);
        Assert.Equal(1, SpentOnATap());

        float SpentOnATap()
        {
            float pickaxes = game.Balance(CurrencyType.Pickaxe);
            var brick = MineGrid.GetAllCells().First(static cell => cell.IsVisible && Board.HasInteractableBrick(cell));
            game.TapCell(brick.Row, brick.Column);
            return pickaxes - game.Balance(CurrencyType.Pickaxe);
        }
    }

    [Theory]
    [InlineData(true, 20)]
    [InlineData(false, 0)]
    public void ABoosterFiresOnAChestAndOnlyATapOpensIt(bool isTap, int coal)
    {
        using var game = StartInMine(static save => save.Place(2, 1, new() { CellType = CellType.ChestReward }));
        if (isTap)
        {
            game.Tap(Panel.Toolbar.DynamiteMineEffectorButton);
            game.TapCell(2, 1);
        }
        else
        {
            game.DragTool(Panel.Toolbar.DynamiteMineEffectorButton, 2, 1);
        }

        Assert.Equal((0, coal), (game.Balance(CurrencyType.Dynamite), game.Balance(CurrencyType.TalentTicket1)));
        Assert.False(Board.MineGrid[new(2, 1)].IsInteractable, "A chest is saved as locked.");
    }

    [Fact]
    public void TheCountdownShowsBesideTheVideoOffer()
    {
        using var game = StartInMine(static save =>
            (save.PlayerData.MinePickaxe, save.MineSystemPersistentData.NextPickaxeRegenerationStartTime) = (0, TestGame.StartTime.UtcDateTime));
        game.AdvanceClock(TimeSpan.FromSeconds(348));
        Assert.True(Panel.Toolbar.PickaxeMineEffectorButton.OffersVideo);
        Assert.Contains("4m 12s", game.VisibleTexts);
    }

    [Fact]
    public void TheFreePickaxesDotFollowsTheDailyLimitWhileTheShopIsOpen()
    {
        using var game = StartInMine();
        game.TapAndWait(Panel.MineShopButton);
        var offer = game.Find<MineShopDialog>().FreePickaxes;
        var dot = offer.Children.OfType<Kit.NotificationDot>().Single();
        Assert.True(dot.Active);

        game.Data.AdData.GetDataByGUID(offer.Button.RwAdSource!.Guid).DailyCount = 100;
        game.AdvanceClock(TimeSpan.FromMinutes(2));
        Assert.False(dot.Active);

        game.AdvanceClock(TimeSpan.FromHours(13));
        Assert.True(dot.Active);
    }

    [Fact]
    public void TheBoardFitsEveryWindowShape()
    {
        using var game = StartInMine();
        foreach (var size in new Vector2[] { new(540, 960), new(400, 1200), new(768, 1024), new(1920, 1080), new(2560, 720) })
        {
            game.Host.Options.WindowSize = size;
            game.Wait(0.1f);
            var board = Panel.BoardView;
            var (min, max) = board.GetCanvasCorners();
            Assert.True(min.X >= Panel.GetCanvasCorners().Min.X && max.X <= Panel.GetCanvasCorners().Max.X, $"The board is cut off at {size}.");
            Assert.InRange(min.Y - Panel.Toolbar.GetCanvasCorners().Max.Y, 0, 900);
            Assert.InRange(Panel.BackButton.GetCanvasCorners().Min.Y - max.Y, 100, 900); // the depth meter lies between
            Assert.All(MineGrid.GetAllCells(), position => Assert.Equal(position, board.WorldToGridPosition(board[position].GetCanvasCenter())));
        }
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
