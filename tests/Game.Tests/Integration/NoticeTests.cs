/*
 * Checks when a notification is scheduled and when the player is asked for a rating, on a game
 * started by DataRun. Scheduling is judged by the log lines, the rating by the calls that a fake
 * store records and by the page opened last. The rating manager must get the fake store before
 * Init, and the host has to run after each request, since the store's answers take a frame.
 */
using Engine;

namespace Game.Tests;

/// <summary>Notices while the game doesn't run, and the question for a rating.</summary>
public sealed class NoticeTests : IDisposable
{
    private readonly DataRun _run = new();
    private readonly VaskDB _game;

    public NoticeTests() => _game = _run.StartEconomy();

    public void Dispose() => _run.Dispose();

    [Theory]
    [InlineData(true, 0.5, "Scheduled a notification for date: ")]
    [InlineData(true, 0, " because notify time lower than current time.")]
    [InlineData(true, -60, " because notify time lower than current time.")]
    [InlineData(false, 60, " because notifications are off.")]
    public void ANoticeNeedsTheSwitchAndATimeToCome(bool isOn, double seconds, string line)
    {
        // The outcome is read from the log, so logging has to be on.
        VaskLogger.IsEnabled = true;
        ConfigurationManager.Instance.ConfigurationSO.NotificationRemoteConfig.IsNotificationsOn = isOn;
        NotificationManager.Instance.Init();
        // The time must lie strictly ahead: 0 seconds is refused just like -60.
        NotificationManager.Instance.ScheduleNotification("a", "b", Time.LocalNow.DateTime.AddSeconds(seconds));
        Assert.Contains(_run.Lines, written => written.Contains(line));
        Assert.Equal(isOn, NotificationManager.Instance.IsPermissionGranted());
    }

    /// <summary>
    /// At level 15, two requests leave two prepare calls, each followed by a launch if preparing
    /// worked. A failure of either leads to the store page. Level 14 gets no further than
    /// preparing, and level 16 does nothing.
    /// </summary>
    [Theory]
    [InlineData(14, true, true, "prepare", "")]
    [InlineData(15, true, true, "prepare launch prepare launch", "")]
    [InlineData(15, true, false, "prepare launch prepare launch", "https://store.example/vask")]
    [InlineData(15, false, false, "prepare prepare", "https://store.example/vask")]
    [InlineData(16, true, true, "", "")]
    public void OneLevelAsksForARatingAndThePageIsTheLastWay(int level, bool canPrepare, bool canLaunch, string calls, string opened)
    {
        ServiceSettings.Current.StorePage = "https://store.example/vask";
        // Opens a known page first, so that the last check can tell that no other was opened.
        Desktop.Open("https://nothing.example");
        _game.LevelData.globalLevelIndex = level;
        var store = new Store(canPrepare, canLaunch);
        var rating = AppRatingManager.Instance;
        rating.ReviewManager = store;
        rating.Init();
        _run.Host.Run(0.1f);
        // The result depends on the level alone. It is true even where the review fails later.
        Assert.Equal(level == 15, rating.TryTriggerRateUs());
        _run.Host.Run(0.1f);
        Assert.Equal(level == 15, rating.TryTriggerRateUs());
        _run.Host.Run(0.1f);
        Assert.Equal(calls, string.Join(' ', store.Calls));
        Assert.Equal(opened == "" ? "https://nothing.example" : opened, Desktop.LastOpened);
    }

    [Fact]
    public void AReviewPreparedInTimeComesAtOnce()
    {
        _game.LevelData.globalLevelIndex = 14;
        var store = new Store(true, true);
        AppRatingManager.Instance.ReviewManager = store;
        AppRatingManager.Instance.Init();
        _run.Host.Run(0.1f);
        // The review was prepared a level earlier, so the request at 15 adds a launch and no
        // second prepare.
        _game.LevelData.globalLevelIndex = 15;
        AppRatingManager.Instance.TryTriggerRateUs();
        _run.Host.Run(0.1f);
        Assert.Equal(["prepare", "launch"], store.Calls);
    }

    private sealed class Store(bool canPrepare, bool canLaunch) : IStoreReview
    {
        public List<string> Calls { get; } = [];

        public IEnumerator<Wait> Prepare() => Do("prepare", canPrepare);

        public IEnumerator<Wait> Launch() => Do("launch", canLaunch);

        /// <summary>
        /// As an iterator, it records the call when the host first steps it, not when Prepare or
        /// Launch is called. A failure is thrown one frame later.
        /// </summary>
        private IEnumerator<Wait> Do(string call, bool isPossible)
        {
            Calls.Add(call);
            yield return Wait.Frame;
            if (!isPossible)
            {
                throw new InvalidOperationException(call);
            }
        }
    }
}
