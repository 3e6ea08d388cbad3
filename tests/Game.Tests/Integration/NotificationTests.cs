/*
 * Checks local notifications, from scheduling to the moment the host hands them out, and the
 * prompt for a store rating. The notification tests move the game's clock and read log lines or
 * due notices. The rating tests put a fake store into the manager before Init, set the level in
 * the save and compare the recorded calls. Time has to pass between requests, because the fake
 * store needs a frame to answer.
 */
using Engine;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Tests.Integration;

/// <summary>Local notifications and the store rating prompt.</summary>
public sealed class NotificationTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutBoot();
    private readonly VaskDB _save;

    public NotificationTests() => _save = _game.StartEconomy();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(true, 0.5, "Scheduled a notification for date: ")]
    [InlineData(true, 0, " because notify time lower than current time.")]
    [InlineData(true, -60, " because notify time lower than current time.")]
    [InlineData(false, 60, " because notifications are off.")]
    public void ANotificationIsScheduledOnlyIfEnabledAndInTheFuture(bool isOn, double seconds, string line)
    {
        // The switch is set before Init and also decides the permission checked at the end,
        // whereas the time affects just the scheduling.
        Settings.Get<NotificationRemoteConfig>().IsNotificationsOn = isOn;
        NotificationManager.Instance.Init();
        NotificationManager.Instance.ScheduleNotification("a", "b", Time.LocalNow.DateTime.AddSeconds(seconds));
        Assert.Contains(_game.LogLines, written => written.Contains(line));
        Assert.Equal(isOn, NotificationManager.Instance.IsPermissionGranted());
    }

    [Fact]
    public void ADueNotificationReachesTheWindowOnce()
    {
        NotificationManager.Instance.Init();
        NotificationManager.Instance.ScheduleNotification("Energy is full!", "Come back!", Time.LocalNow.DateTime.AddMinutes(10));
        NotificationManager.Instance.ScheduleNotification("Too late", "", Time.LocalNow.DateTime.AddMinutes(90));
        // The correction of five hours exceeds both delays, so a due time tied to the device's
        // clock would make a notice appear here. None may.
        _game.ClockError = TimeSpan.FromHours(5); // the device's clock is corrected meanwhile
        Assert.Null(_game.Host.TakeDueNotice());
        _game.AdvanceClock(TimeSpan.FromMinutes(11));
        // After 11 minutes the notice for minute 10 is due and the one for minute 90 isn't. Taking
        // a notice removes it, so the second call returns null.
        Assert.Equal(["Energy is full! Come back!", null], new[] { _game.Host.TakeDueNotice(), _game.Host.TakeDueNotice() });
        NotificationManager.Instance.CancelAllScheduledNotifications();
        // This passes minute 90, so the second notice would be due now if it hadn't been
        // cancelled.
        _game.AdvanceClock(TimeSpan.FromHours(2));
        Assert.Null(_game.Host.TakeDueNotice());
    }

    /// <summary>
    /// The calls cover Init and two requests. At level 15, a failed prepare is tried again by the
    /// second request but never followed by a launch, and the store page opens instead. A failed
    /// launch opens it too.
    /// </summary>
    [Theory]
    [InlineData(14, true, true, "prepare", "")]
    [InlineData(15, true, true, "prepare launch prepare launch", "")]
    [InlineData(15, true, false, "prepare launch prepare launch", "https://store.example/vask")]
    [InlineData(15, false, false, "prepare prepare", "https://store.example/vask")]
    [InlineData(16, true, true, "", "")]
    public void TheRatingPromptAppearsAtOneLevelAndFallsBackToTheStorePage(int level, bool canPrepare, bool canLaunch, string calls, string opened)
    {
        ServiceSettings.Current.StorePage = "https://store.example/vask";
        // Sets a known last address, which must still be there in the cases that open no store
        // page.
        Desktop.OpenUrl("https://nothing.example");
        _save.LevelData.globalLevelIndex = level;
        var store = new Store(canPrepare, canLaunch);
        var rating = AppRatingManager.Instance;
        rating.ReviewManager = store;
        rating.Init();
        _game.Wait(0.1f);
        Assert.Equal(level == 15, rating.TryTriggerRateUs());
        _game.Wait(0.1f);
        // The prompt isn't used up by the first request: at the same level a second one is
        // accepted as well.
        Assert.Equal(level == 15, rating.TryTriggerRateUs());
        _game.Wait(0.1f);
        Assert.Equal(calls, string.Join(' ', store.Calls));
        Assert.Equal(opened == "" ? "https://nothing.example" : opened, Desktop.LastOpenedUrl);
    }

    [Fact]
    public void APreparedReviewLaunchesWithoutPreparingAgain()
    {
        _save.LevelData.globalLevelIndex = 14;
        var store = new Store(true, true);
        AppRatingManager.Instance.ReviewManager = store;
        AppRatingManager.Instance.Init();
        // Gives the preparation time to finish at level 14, before the level rises and the prompt
        // is requested.
        _game.Wait(0.1f);
        _save.LevelData.globalLevelIndex = 15;
        AppRatingManager.Instance.TryTriggerRateUs();
        _game.Wait(0.1f);
        Assert.Equal(["prepare", "launch"], store.Calls);
    }

    private sealed class Store(bool canPrepare, bool canLaunch) : IStoreReview
    {
        public List<string> Calls { get; } = [];

        public IEnumerator<Wait> Prepare() => Do("prepare", canPrepare);

        public IEnumerator<Wait> Launch() => Do("launch", canLaunch);

        /// <summary>
        /// Nothing runs until the host steps the iterator, so a call is listed only if it was
        /// really started. The exception comes after the first frame, so the manager has to handle
        /// a failure in the middle of the wait.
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
