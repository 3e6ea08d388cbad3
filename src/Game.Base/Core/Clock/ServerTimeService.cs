using System.Globalization;
using Engine;

namespace Game.Core;

/// <summary>Tamper-resistant clock: syncs to the server's Date header and adds the real time elapsed since.</summary>
public sealed class ServerTimeService : Component, ITimeService, IApplicationFocusListener
{
    private const string DateHeaderName = "Date";
    private const float WebRequestTimeoutInSeconds = 5;
    private const float RetryDelayInSeconds = 5;
    private const double UpdateIntervalInSeconds = 1;
    private const double TimeHackThresholdInMinutes = 10;

    private DateTime _baseServerTime;
    private double _lastServerSyncTime, _lastSyncAttemptTime, _lastUpdateTime;
    private bool _initialized, _isSyncInProgress, _hasTimeHackEventSent, _isServerDialogShown;
    private double _retryTime;
    private float _serverTimeSyncIntervalInSeconds = 300;

    public event Action<DateTime>? OnTimeUpdate;

    /// <summary>Raised once if the device's clock is far from the server's.</summary>
    public event Action? TimeHackDetected;

    public required string TimeUrl { get; init; }

    public DateTime GetTimeUtc => _baseServerTime + TimeSpan.FromSeconds(Time.Real - _lastServerSyncTime) + Time.DateOffset;

    /// <summary>Completes after the first successful sync. Shows a dialog while the device is offline or the server is silent.</summary>
    public IEnumerator<Wait> Init()
    {
        _initialized = false;
        _hasTimeHackEventSent = false;
        while (!NetworkReachability.IsReachable)
        {
            if (!AppManager.Instance.Dialogs.IsOpen)
            {
                AppManager.Instance.Dialogs.ShowNoInternetConnectionDialog();
            }

            yield return Wait.Frame;
        }

        while (!_initialized)
        {
            if (_isSyncInProgress)
            {
                yield return Wait.Frame;
            }

            yield return Wait.For(Sync(OnFirstSync, OnFirstSyncFailed));
            if (!_initialized)
            {
                yield return Wait.For(WaitForRetry());
            }
        }

        if (_isServerDialogShown)
        {
            AppManager.Instance.Dialogs.Close();
        }
    }

    public void ManualUpdate()
    {
        if (!_initialized)
        {
            return;
        }

        if (!_isSyncInProgress && Time.Real - _lastSyncAttemptTime >= _serverTimeSyncIntervalInSeconds)
        {
            _lastSyncAttemptTime = Time.Real;
            SyncServerTime();
        }

        if (Time.Real - _lastUpdateTime >= UpdateIntervalInSeconds)
        {
            _lastUpdateTime = Time.Real;
            OnTimeUpdate?.Invoke(GetTimeUtc);
        }
    }

    public void SetServerSyncInterval(float interval) => _serverTimeSyncIntervalInSeconds = interval;

    public void SyncServerTime(Action? onSyncSuccess = null, Action? onSyncFail = null) =>
        RunWhileAlive(Sync(onSyncSuccess, onSyncFail));

    public void OnApplicationFocusGained() => SyncServerTime();

    public void OnApplicationFocusLost() { }

    /// <summary>The game cannot start without the time, so the player is told why the loading screen stays.</summary>
    private IEnumerator<Wait> WaitForRetry()
    {
        _retryTime = Time.Real + RetryDelayInSeconds;
        if (!AppManager.Instance.Dialogs.IsOpen)
        {
            _isServerDialogShown = true;
            AppManager.Instance.Dialogs.ShowMessage(
                "No Connection", "The game's server does not answer. The game starts as soon as it does.", "Try Again", () => _retryTime = 0);
        }

        yield return Wait.Until(() => Time.Real >= _retryTime);
    }

    private void OnFirstSync()
    {
        _initialized = true;
        FocusManager.Instance.RegisterApplicationFocusListener(this);
    }

    private void OnFirstSyncFailed() =>
        VaskLogger.Log("[TimeManager] Initial sync failed. Retrying in 5 seconds...", LogCategoryType.App);

    private IEnumerator<Wait> Sync(Action? onSyncSuccess, Action? onSyncFail)
    {
        _isSyncInProgress = true;
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Get, TimeUrl);
            var response = Web.Send(request, WebRequestTimeoutInSeconds);
            yield return Wait.For(response);
            if (TryReadTime(response))
            {
                onSyncSuccess?.Invoke();
            }
            else
            {
                onSyncFail?.Invoke();
            }

            CheckTimeHack();
        }
        finally
        {
            _isSyncInProgress = false;
        }
    }

    private bool TryReadTime(WebResponse response)
    {
        if (!response.IsSuccess)
        {
            string reason = response.Failure ?? $"HTTP status {response.Status}";
            VaskLogger.Log("[TimeManager] Error fetching time: " + reason, LogCategoryType.App);
            return false;
        }

        if (!DateTime.TryParseExact(
            response.Header(DateHeaderName), "r", CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time) || time.Year is < 2000 or >= 3000)
        {
            VaskLogger.Log("[TimeManager] The Date header is missing or wrong", LogCategoryType.App);
            return false;
        }

        VaskLogger.Log($"[TimeManager] parsed Server time: {time}", LogCategoryType.App);
        _baseServerTime = time;
        _lastServerSyncTime = Time.Real;
        return true;
    }

    /// <summary>Reports once that the device clock is far from server time. Skipped before the first sync.</summary>
    private void CheckTimeHack()
    {
        if (_initialized && !_hasTimeHackEventSent &&
            Math.Abs((GetTimeUtc - Time.UtcNow.UtcDateTime).TotalMinutes) > TimeHackThresholdInMinutes)
        {
            _hasTimeHackEventSent = true;
            TimeHackDetected?.Invoke();
        }
    }
}
