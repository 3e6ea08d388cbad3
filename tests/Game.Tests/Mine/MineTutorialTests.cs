using Engine;
using Game.App;
using Game.Data;
using Game.Mine;
using Game.Mine.Screens;
using Game.Progression;
using Game.Progression.Screens;
using Game.Tools;
using Game.Tutorials;
using static Game.Tests.Mine.MineTestGame;

namespace Game.Tests.Mine;

public sealed class MineTutorialTests
{
    [Theory]
    [InlineData(0, 25, true)] // leaves after the forced moves
    [InlineData(0, 1, false)] // runs out during the forced moves
    [InlineData(0, 0, false)]
    [InlineData(5, 25, false)] // visited before
    [InlineData(60, 25, false)]
    public void TheTutorialEndsAtTheFirstResearchAndLeavesNothingLocked(int topRow, int pickaxes, bool leavesEarly)
    {
        using var game = Start(save =>
        {
            var mine = save.MineSystemPersistentData;
            mine.TopRowIndex = topRow;
            mine.NextPickaxeRegenerationStartTime = TestGame.StartTime.UtcDateTime;
            save.PlayerData.MinePickaxe = pickaxes;
        });
        if (leavesEarly)
        {
            game.Run(TutorialFollower.Follow(until: static () => MineManager.GetMineMeter() >= 10 && Panel.BackButton.Interactable));
            Assert.Equal(3, game.Data.MineSystemPersistentData.TotalPickaxeSpentCount);
            Assert.False(Board.HasInteractableBrick(new(7, 0)), "The forced moves lit a brick that can't be reached.");
            game.Tap(Panel.BackButton);
        }

        game.Run(TutorialFollower.Follow());
        Assert.DoesNotContain(game.LogLines, static line => line.Contains("was skipped"));
        bool isTooDear = Scenes.Find<NotEnoughTalentTicketDialog>() != null;
        Assert.Equal(!isTooDear, TalentManager.Instance.IsTalentResearchActive(TalentManager.Instance.Talents[0]));
        game.Run(Bot.CloseModals());
        game.EnterMine();
        Assert.All<Element>([Panel.BackButton, Panel.MineFundButton, Panel.MineShopButton, .. Panel.Toolbar.Buttons], static button => Assert.True(Bot.CanTap(button)));
    }

    [Fact]
    public void OnlyTheForcedBrickCanBeDug()
    {
        using var game = Start();
        game.Run(TutorialFollower.Follow(until: static () => Panel.InputController.ForcedCell != null));
        game.TapCell(6, 0);
        game.Tap(Panel.Toolbar.DrillMineEffectorButton);
        game.TapCell(6, 4);
        Assert.Equal((24, 1), (game.Balance(CurrencyType.Pickaxe), game.Balance(CurrencyType.Drill)));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void TheTutorialCompletesForAPlayerWhoTapsAtRandom(int seed)
    {
        using var game = Start();
        var rng = new Rng(seed);
        game.Run(TutorialFollower.Follow(until: static () => Panel.InputController.ForcedCell != null));
        for (int taps = 0; !Panel.MineShopButton.Active; taps++)
        {
            Assert.True(taps < 2000, "The digging never ends.");
            game.Tap(Panel.Toolbar.Buttons[Math.Max(0, rng.NextInt(20) - 17)]);
            game.TapCell(4 + rng.NextInt(4), rng.NextInt(MineGrid.Columns));
            game.Run(Bot.CloseModals());
        }

        game.Run(TutorialFollower.Follow());
        Assert.DoesNotContain(game.LogLines, static line => line.Contains("was skipped"));
        Assert.True(TalentManager.Instance.IsTalentResearchActive(TalentManager.Instance.Talents[0]));
    }

    /// <summary>A press may begin while the last row slides, and end when the tutorial has already taken over.</summary>
    [Fact]
    public void NoMoveDelaysTheWayOut()
    {
        using var game = Start();
        game.Run(TutorialFollower.Follow(until: static () => Panel.DisplayedDepth == MineTalentsTutorial.MaxMeterToEndTutorial - 1 && Panel.BoardView.IsBoardAnimationPlaying));
        game.Host.Press(Panel.BoardView.GridToWorldPosition(MineHints.FindBestBrick(Board)!.Value));
        game.WaitUntil(static () => TutorialManager.Instance.IsBlockingInput);
        game.Host.Release();
        game.Wait(0.1f);
        Assert.False(Panel.BoardView.IsBoardAnimationPlaying);
        game.Run(TutorialFollower.Follow());
        Assert.DoesNotContain(game.LogLines, static line => line.Contains("was skipped"));
    }

    /// <summary>The shaft is the same in every game, so only the player's choices vary.</summary>
    [Fact]
    public void TheFirstPickaxesReachTheTutorialsDepthOnAnyWayDown()
    {
        using var game = TestGame.Start(timeline: 2, era: 4);
        for (int seed = 0; seed < 400; seed++)
        {
            var rng = new Rng(seed);
            var save = new MineSystemPersistentData();
            var board = new MineBoard(MineSystemConfiguration.Current, save, MineManager.Instance.MineCellEffectorsController);
            game.SetBalance(CurrencyType.Pickaxe, 25);
            Assert.All([6, 7, 7], row => Assert.True(board.OnBoardChanged(MineCellEffector.PickaxeEffector, new(row, 4))!.Steps[0][0].IsBroken));
            while (save.TopRowIndex + MineGrid.VisualRows < MineTalentsTutorial.MaxMeterToEndTutorial)
            {
                var target = MineGrid.GetAllCells().Where(position => position.IsVisible && board.HasInteractableBrick(position))
                    .MaxBy(position => position.Row + rng.Range(0, 1.2f));
                Assert.NotNull(board.OnBoardChanged(MineCellEffector.PickaxeEffector, target));
            }
        }
    }

    private static TestGame Start(Action<VaskDB>? save = null)
    {
        var game = TestGame.Start(timeline: 2, era: 4, tutorial: TutorialType.Mine, save: save);
        game.Run(TutorialFollower.WaitForStart());
        return game;
    }
}
