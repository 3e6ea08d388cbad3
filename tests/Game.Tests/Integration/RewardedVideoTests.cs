/*
 * Drives rewarded videos through the real button, the countdown card and the reward dialog, then
 * checks balances, daily counters and reported results. The constructor boots a game on a fake
 * clock, limits the diamond offer to one video a day and puts its button on a dialog canvas. Press
 * taps that button, and the first press claims the free reward, so tests that need a video press
 * twice. Other tests cover the warriors won from a video, the crash reporter's events, and rewards
 * or reporters that throw.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Modes;
using Game.Screens;
using Game.Tools;
using Game.Ui;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests.Integration;

/// <summary>Rewarded videos end to end, from the tap to the reward.</summary>
public sealed class RewardedVideoTests : IDisposable
{
    /// <summary>
    /// Two hours before midnight UTC, so the daily reset is exactly 120 minutes away and the
    /// button's "2h 0m" can be checked.
    /// </summary>
    private readonly FakeTimeProvider _clock = new(new(2026, 3, 10, 22, 0, 0, TimeSpan.Zero));
    private readonly TestGame _game;
    private readonly List<(string Item, PavlorRewardedAdResult Result)> _results = [];
    private readonly FreeDiamondRwButton _button;

    public RewardedVideoTests()
    {
        // The clock has to be handed over at the start, since the daily counters and the button's
        // countdown depend on it.
        _game = TestGame.Start(level: 1, clock: _clock);
        // With a limit of 1, one watched video uses up the day and the next press must be refused.
        RwSourcesContainer.Current.AddDiamond.DailyLimit = 1;
        RewardedService.OnRWAdWatched += (source, result) => _results.Add((source.Item, result));
        _button = new FreeDiamondRwButton { Size = new(400, 150) };
        Scenes.Add(new Canvas { Order = CanvasOrder.Dialogs, Children = [_button] });
        _button.Init();
        _game.Host.Step();
    }

    private static int Warriors => GameManager.Instance.PlayerManager!.GetCrowdController().GetAliveWarriorCount();

    private static float Diamonds => CurrencyManager.Instance.GetCurrencyAmount(CurrencyType.Diamond);

    /// <summary>
    /// Looks the card up in the scenes on each use, so null means that no video is showing at that
    /// moment.
    /// </summary>
    private static RewardedVideoCard? Card => Scenes.Find<RewardedVideoCard>();

    private static RWAdSourceData Counters => AdData.Current.GetDataByGUID(RwSourcesContainer.Current.AddDiamond.Guid);

    private static RewardDisplayDialog Rewards => UIManager.Instance.RewardDisplayController.DefaultRewardDisplayDialog;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Follows one day: a free claim, one video, a refused press, then the reset. Free claims and
    /// videos have separate counters, and only a video reports a result.
    /// </summary>
    [Fact]
    public void TheFirstDailyRewardIsFreeAndTheVideoLimitResetsAtMidnight()
    {
        Assert.Equal("FREE", _button.Text);
        Press();
        Assert.Null(Card);
        Assert.Equal((100, 0, 1), (Diamonds, Counters.DailyCount, Counters.FreeCount));
        Assert.Empty(_results);
        Assert.True(Rewards.Active);

        Assert.Equal("1/1", _button.CountText);
        Press();
        Assert.Equal("5", Card!.CountdownText);
        _game.Wait(3.1f);
        // After 3.1 s, 1.9 s of the five remain, and the text rounds up to 2.
        Assert.Equal("2", Card!.CountdownText);
        // Nobody taps here: the card has to close by itself once the countdown is over.
        _game.WaitUntil(() => Card == null, timeout: 4);
        _game.Host.Step();
        Assert.Equal((200, 1), (Diamonds, Counters.DailyCount));
        // The counter has to reach the stored preferences too, or a restart would give the day's
        // video back.
        Assert.Contains("\"DailyCount\":1", Preferences.Get(OmbreluxConstants.STORAGE_LOCAL, ""));
        Assert.Equal([("shop_diamond", PavlorRewardedAdResult.Finished)], _results);
        Assert.Contains("2h 0m", _button.Text);
        Press();
        Assert.Null(Card);
        Assert.Equal(200, Diamonds);

        // 22:00 plus 119 minutes is 23:59, and the last minute reaches midnight. The waits give
        // the button time to refresh its text.
        _clock.Advance(TimeSpan.FromMinutes(119));
        _game.Wait(2);
        Assert.Contains("0h 1m", _button.Text);
        _clock.Advance(TimeSpan.FromMinutes(1));
        _game.Wait(2);
        Assert.Equal(("FREE", 0, 0), (_button.Text, Counters.DailyCount, Counters.FreeCount));
    }

    /// <summary>
    /// The limit is the five-second countdown: closing at 4.9 s pays nothing, closing at 5.2 s pays
    /// in full although the player closed the card.
    /// </summary>
    [Theory]
    [InlineData(0.1f, false)]
    [InlineData(4.9f, false)]
    [InlineData(5.2f, true)]
    public void OnlyAFullyWatchedVideoPays(float closedAfter, bool isPaid)
    {
        Press(); // the free one
        Press();
        // While a video is open, a trigger for another placement gets Unset and must not disturb
        // the running one.
        Assert.Equal(RwTriggerResponseType.Unset, AdManager.Instance.RewardedService.Trigger(RwSourcesContainer.Current.AddBattleTicket, null));
        _game.Wait(closedAfter);
        _game.Tap(Card!.CloseButton);
        _game.Wait(0.1f);
        Assert.Null(Card);
        // The free claim has already given 100, so 200 means that the video paid and 100 that it
        // did not.
        Assert.Equal((isPaid ? 200 : 100, isPaid ? 1 : 0), (Diamonds, Counters.DailyCount));
        Assert.Equal([("shop_diamond", isPaid ? PavlorRewardedAdResult.Finished : PavlorRewardedAdResult.Skipped)], _results);
        Press();
        Assert.Equal(isPaid, Card == null); // the day's last video is watched, or the next try is not blocked
    }

    [Fact]
    public void TimeInAMinimisedWindowDoesNotCountAsWatched()
    {
        Press(); // the free one
        Press();
        // One long step stands for the time away. If it counted in full, the countdown would be
        // over and the close button would pay.
        _game.Host.Step(60);
        _game.Wait(1);
        _game.Tap(Card!.CloseButton);
        _game.Wait(0.1f);

        Assert.Equal((100, 0), (Diamonds, Counters.DailyCount));
    }

    /// <summary>
    /// The three warriors join the crowd that is already standing in the menu, and the offer hides
    /// after use. The next level brings back both the old count and the offer.
    /// </summary>
    [Fact]
    public void AVideoAddsWarriorsToTheCurrentCrowdOnceALevel()
    {
        var offer = UIManager.Instance.HomePanel.GetWidget<AddWarriorRwButton>()!;
        Assert.False(offer.Active); // not in the first era
        _game.PlayerData.TutorialData.SetAllDone(except: TutorialType.None); // the hero's tutorial would cover the button
        LoadLevel(level: 2, era: 2);
        int before = Warriors;
        _game.Tap(offer);
        _game.WaitUntil(static () => Card != null);
        _game.WaitUntil(static () => Card == null);
        _game.Tap(UIManager.Instance.LevelStarterButton); // meant for the video, which has just closed by itself
        // The tap comes right after the card is gone, so it must be swallowed instead of starting
        // the run.
        Assert.False(GameManager.Instance.IsRunning);
        Assert.Equal((before + 3, false), (Warriors, offer.Active));
        LoadLevel(level: 3, era: 2);
        Assert.Equal((before, true), (Warriors, offer.Active));
    }

    /// <summary>
    /// A dungeon played in between must not use up the bonus. It lasts until a run of the main game
    /// ends, here a failed one, and the next load returns to the old count.
    /// </summary>
    [Fact]
    public void AVideosWarriorsServeOneRunOfTheMainGame()
    {
        _game.PlayerData.TutorialData.SetAllDone(except: TutorialType.None);
        _game.GoTo(level: 2, era: 2);
        int before = Warriors;
        _game.Play(Bot.WatchVideo(UIManager.Instance.HomePanel.GetWidget<AddWarriorRwButton>()!));
        _game.EnterDungeon();
        _game.Tap("TAP TO START");
        DungeonLevelManager.Instance.CompleteGame(true);
        _game.LeaveEndPanel();
        Assert.Equal(before + 3, Warriors);

        _game.StartRun();
        GameManager.Instance.EndGame(RunResult.LevelFailed, 0);
        _game.WaitUntil(static () => UIManager.Instance.CurrentState == State.LevelFail);
        LevelManager.Instance.LoadNextLevel();
        _game.WaitFor(State.Menu);
        Assert.Equal(before, Warriors);
    }

    /// <summary>
    /// Going from 4 to 5 is reported, while the second call, to 6, sends no event. Completing the
    /// era then reports level 120 and updates the last completed level key.
    /// </summary>
    [Fact]
    public void TheCrashReporterReceivesLevelAndEraEvents()
    {
        var progress = LevelData.Current;
        progress.globalLevelIndex = 4;
        LevelManager.Instance.LevelCompletedSuccessful();
        LevelManager.Instance.LevelCompletedSuccessful();
        progress.globalLevelIndex = 120;
        LevelManager.Instance.EraCompletedSuccessful();
        var reporter = (LocalCrashReporter)CrashReportIntegrationManager.Instance.Reporter;
        Assert.Equal(["level_completed_5", "era_completed era=1 level=120"], reporter.Events);
        Assert.Equal(("120", "1.0.0"), (reporter.Keys["last_completed_level"], reporter.Keys["mediation_network_house_android_adapter"]));
    }

    [Fact]
    public void AFailingCrashReporterDoesNotStopALevelFromCounting()
    {
        // Replaced before the level is completed, so the counter must still go from 5 to 6 with a
        // reporter that throws.
        CrashReportIntegrationManager.Instance.Reporter = new BrokenCrashReporter();
        _game.LevelData.globalLevelIndex = 5;
        LevelManager.Instance.LevelCompletedSuccessful();
        Assert.Equal(6, _game.LevelData.globalLevelIndex);
    }

    [Fact]
    public void ARewardThatThrowsIsCountedAndDoesNotBlockTheNext()
    {
        var source = new RWAdSource
        {
            Guid = SerializableGuid.NewGuid(),
            Item = "broken",
            DailyLimit = 2,
            RWCommands = [new RwAddDiamondCommandConfig(), new BrokenCommandConfig()],
        };
        var service = AdManager.Instance.RewardedService;
        source.CanClaimForFree = true;
        source.FreeCount = 1;
        // A free claim runs the commands inside Trigger, so the exception reaches the caller. The
        // claim is still used up, or the player could repeat it for more diamonds.
        Assert.Throws<InvalidDataException>(() => service.Trigger(source, null));
        Assert.Equal((5, false), (Diamonds, service.CanRwClaimableForFree(source)));

        var problems = new List<Exception>();
        // After a video the commands run inside a frame of the host, so their exception arrives
        // here and not at the caller of Trigger.
        _game.Host.ErrorHandler = problems.Add;
        Assert.Equal(RwTriggerResponseType.ShowAdVideo, service.Trigger(source, null));
        // Long enough for the countdown to end and for the card to close by itself.
        _game.Wait(6.5f);
        Assert.Single(problems);
        // 5 free diamonds and 5 from the video make 10, and one of the two daily videos is left.
        Assert.Equal((10, 1), (Diamonds, service.GetLeftRwDailyAmount(source)));
        Assert.Equal([("broken", PavlorRewardedAdResult.Finished)], _results);
        Assert.Equal(RwTriggerResponseType.ShowAdVideo, service.Trigger(source, null));
    }

    private void LoadLevel(int level, int era)
    {
        _game.GoTo(level, era);
        _game.Host.Step();
    }

    /// <summary>
    /// The reward dialog of an earlier claim is closed first, with a second for it to go away, so
    /// that the tap reaches the button.
    /// </summary>
    private void Press()
    {
        if (Rewards.Active)
        {
            Rewards.Exit();
            _game.Wait(1);
        }

        _game.Tap(_button);
        _game.Host.Step();
    }

    /// <summary>
    /// Throws while the command is being made, not while it runs, so the commands before it must
    /// already have been carried out.
    /// </summary>
    private sealed class BrokenCommandConfig : RwAdCommandConfig
    {
        public override IRwCommand GetCommand(Element? sourceRect) => throw new InvalidDataException("broken");
    }

    private sealed class BrokenCrashReporter : ICrashReporter
    {
        public void LogEvent(string name, params (string Key, object Value)[] parameters) => throw new IOException("broken");

        public void LogException(Exception exception) => throw new IOException("broken");

        /// <summary>
        /// Breadcrumbs stay silent while every other member throws, so a failure comes only from
        /// events, exceptions and keys.
        /// </summary>
        public void LogBreadcrumb(string level, string filter, string message)
        {
        }

        public void SetCustomKey(string key, string value) => throw new IOException("broken");
    }
}
