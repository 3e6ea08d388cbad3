using System.Numerics;
using Engine;
using Game.Data;
using Game.Pass;
using Game.Pets.Screens;
using Game.Tools;
using Game.Tutorials;
using Game.Tutorials.Screens;
using Game.Ui;

namespace Game.Tests.Tutorials;

/// <summary>Walks every tutorial of the game. One that needs more than its unlock point describes that in a <see cref="TutorialScenario"/>.</summary>
public sealed class TutorialWalkTests
{
    private const string SaveFile = "preferences.json", Sample = "Sample";

    public static TheoryData<string> Tutorials => [Sample, .. TutorialScenario.All().Select(static scenario => scenario.Type.ToString())];

    [Theory]
    [MemberData(nameof(Tutorials))]
    public void NeitherStrayClicksNorAKillAtAnyStageLeaveAnUnplayableGame(string name)
    {
        var scenario = TutorialScenario.All().Find(candidate => candidate.Type.ToString() == name);

        // Stages between which nothing was saved restart alike, so each distinct save is booted once.
        foreach (string save in Walk(scenario))
        {
            var store = new MemoryStore();
            store.Write(SaveFile, save);
            using var game = TestGame.Start(level: 1, store: store, remote: scenario?.Remote);
            game.Wait(0.1f);
            game.Play(Bot.Settle(), timeout: 300);
            AssertNothingWasSkipped(game);
        }
    }

    [Theory]
    [InlineData(TutorialType.Pets, CurrencyType.PetEgg)]
    [InlineData(TutorialType.PetBuild, CurrencyType.PetBuildToken)]
    public void AKillTakesNothingThatATutorialHasGiven(TutorialType tutorial, CurrencyType gift)
    {
        using var game = Start(tutorial);
        game.Play(TutorialFollower.Follow(until: () => game.Balance(gift) > 0));
        float given = game.Balance(gift);
        game.RestartAfterKill();
        Assert.Equal(given, game.Balance(gift));
    }

    [Fact]
    public void ThePetsTutorialClosesTheRevealAtTheFirstTap()
    {
        using var game = Start(TutorialType.Pets);
        game.Play(TutorialFollower.Follow());
        Assert.Null(Scenes.Find<PetCollectDialog>());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(5)]
    public void TheSeasonPassTutorialEndsWithItsSeason(int stage)
    {
        using var game = Start(TutorialType.TimelinePass);
        game.Play(TutorialFollower.Follow(until: () => TutorialFollower.Running!.CurrentStage!.TutorialIndex == stage), timeout: 300);
        game.AdvanceClock(TimelinePassManager.Instance.EndTime - game.Clock.GetUtcNow());
        game.Play(TutorialFollower.Follow(), timeout: 5);
        AssertNothingWasSkipped(game);
    }

    [Fact]
    public void TheSeasonPassTutorialClosesTheDialogThatShowsChampionTokens()
    {
        using var game = Start(TutorialType.TimelinePass);
        TimelinePassManager.Instance.TimelinePassRewardController.StepCollectionData.StepDatas[0].step.FreeRewards = [new(RewardType.ChampionUnlockToken, 3)];
        game.Play(TutorialFollower.Follow(), timeout: 300);
        AssertNothingWasSkipped(game);
        Assert.Null(Scenes.Find<DialogBase>());
    }

    private static TestGame Start(TutorialType tutorial)
    {
        var game = TestGame.Start(save: TutorialScenario.All().Find(scenario => scenario.Type == tutorial)!.Prepare, isPlayedByHand: true);
        game.Play(TutorialFollower.WaitForStart());
        return game;
    }

    /// <returns>What a kill would have left on disk, at each stage and at the end.</returns>
    private static HashSet<string> Walk(TutorialScenario? scenario)
    {
        var store = new MemoryStore();
        using var game = TestGame.Start(store: store, save: scenario == null ? static data => data.PlayerData.money = 500 : scenario.Prepare, remote: scenario?.Remote);
        game.Wait(0.1f);
        if (scenario == null)
        {
            SampleTutorial.Start();
        }

        game.Play(TutorialFollower.WaitForStart(), timeout: 300);
        var tutorial = TutorialManager.Instance.ActiveTutorial;
        Assert.True(tutorial != null && (scenario == null || tutorial.TutorialType == scenario.Type), $"The tutorial did not start. {string.Join('\n', game.LogLines)}");
        HashSet<string> saves = [];
        while (tutorial.CurrentStage is { } stage)
        {
            ClickAround(game, tutorial);
            saves.Add(store.Read(SaveFile)!);
            game.Play(TutorialFollower.Follow(until: () => tutorial.CurrentStage != stage), timeout: 300);
        }

        saves.Add(store.Read(SaveFile)!);
        AssertNothingWasSkipped(game);
        Assert.True(tutorial.IsTutorialDone);
        if (scenario != null)
        {
            game.Play(Bot.Settle(), timeout: 300);
        }

        Assert.False(TutorialManager.Instance.IsBlockingInput);
        Assert.Empty(TutorialManager.Instance.Overlay.HighlightParent.Children);
        return saves;
    }

    /// <summary>While a stage blocks input, nothing but its highlight can be reached, before or after the highlight appears.</summary>
    private static void ClickAround(TestGame game, BaseTutorial tutorial)
    {
        var stage = tutorial.CurrentStage!;
        var manager = TutorialManager.Instance;
        bool IsBlocked() => tutorial.CurrentStage == stage && manager.IsBlockingInput;
        while (IsBlocked() && stage.ExpectedTap == null)
        {
            Assert.Empty(Bot.FindTappable());
            game.Wait(0.1f);
        }

        for (int i = 0; i < 15 && IsBlocked() && stage is not SelfButtonTutorialStage { AcceptsAnyTap: true }; i++)
        {
            var point = Screen.Size * new Vector2(0.1f + 0.4f * (i % 3), 0.04f + 0.23f * (i / 3));
            if (!manager.Overlay.HighlightParent.Children.OfType<Element>().Any(element => element.Contains(point)))
            {
                game.Play(Bot.TapAt(point), timeout: 300);
                Assert.True(stage.ExpectedTap != null && tutorial.CurrentStage == stage, $"A stray click disturbed {stage.Info}.");
            }
        }

        if (IsBlocked() && stage.ExpectedTap is { } place)
        {
            game.AdvanceClock(TimeSpan.FromMinutes(1)); // screens refresh their countdowns
            game.Wait(0.1f);
            Assert.True(Vector2.Distance(place, stage.ExpectedTap ?? default) < 40, $"The highlight moved away in {stage.Info}.");
        }
    }

    private static void AssertNothingWasSkipped(TestGame game) =>
        Assert.All(game.LogLines, static line => Assert.False(line.Contains("was skipped"), line));
}
