using Engine;

namespace Game.Core;

/// <summary>
/// Time service backed by the device's clock, which may be wrong and be corrected at any time. The game's clock goes on evenly,
/// so that nothing saved stops, ends early or starts anew, and no time counts twice.
/// <para>While the game runs, a stopwatch measures the time: setting the device's clock neither gives nor takes any.</para>
/// <para>While it's closed, only the device's clock can tell. If it went on, that much time has passed; if it went back, none has,
/// and the game's clock is ahead until a start at which the device's has caught up.</para>
/// </summary>
public sealed class DeviceTimeService : ITimeService
{
    private const string DeviceTimeKey = "clock_device_time", SecondsAheadKey = "clock_seconds_ahead", CorrectionKey = "clock_correction";
    private const double UpdateIntervalInSeconds = 1, ToleranceInSeconds = 10, RepetitionToleranceInSeconds = 60;

    /// <summary>Almost a century. A larger difference means that nothing was saved, or nonsense.</summary>
    private const double MaxErrorInSeconds = 3e9;

    private DateTime _deviceTime = Preferences.Get(DeviceTimeKey, DateTime.MinValue);
    private double _secondsAhead = Preferences.Get(SecondsAheadKey, 0.0);
    private double _correction = Preferences.Get(CorrectionKey, double.NaN);
    private TimeSpan? _uptime;
    private double _lastUpdateTime;
    private bool _initialized, _isBreakUnknown, _isCorrected;

    public event Action<DateTime>? OnTimeUpdate;

    public DateTime GetTimeUtc => ReadDevice().AddSeconds(_secondsAhead);

    /// <summary>Whole days ahead of the device's clock, so that a day begins when it does for the player.</summary>
    public DateTime CalendarUtc => ReadDevice().AddDays(Math.Round(TimeSpan.FromSeconds(_secondsAhead).TotalDays));

    public IEnumerator<Wait> Init()
    {
        _initialized = false;
        yield return Wait.Frame;
        _initialized = true;
    }

    public void ManualUpdate()
    {
        if (_initialized && Time.Real - _lastUpdateTime >= UpdateIntervalInSeconds)
        {
            _lastUpdateTime = Time.Real;
            OnTimeUpdate?.Invoke(GetTimeUtc);
        }
    }

    /// <summary>Call before the game is saved, so that the next start can tell how long the game was closed.</summary>
    public void SaveTime()
    {
        Preferences.Set(DeviceTimeKey, ReadDevice());
        Preferences.Set(SecondsAheadKey, _secondsAhead);
        Preferences.Set(CorrectionKey, _correction);
    }

    private DateTime ReadDevice()
    {
        var (now, uptime) = (Time.UtcNow.UtcDateTime, Time.Uptime);
        double moved = (now - _deviceTime).TotalSeconds;
        double passed = _uptime is { } last ? Math.Max(0, (uptime - last).TotalSeconds) : 0;
        bool isStart = _uptime == null;
        (_deviceTime, _uptime) = (now, uptime);
        if (isStart)
        {
            CountBreak(moved);
        }
        else if (Math.Abs(moved - passed) > ToleranceInSeconds)
        {
            Correct(moved - passed);
        }

        return now;
    }

    /// <param name="moved">How far the device's clock went on while the game was closed.</param>
    private void CountBreak(double moved)
    {
        _isBreakUnknown = moved < -ToleranceInSeconds;
        if (!(Math.Abs(moved) + Math.Abs(_secondsAhead) < MaxErrorInSeconds) || (_secondsAhead > 0 && _secondsAhead <= moved))
        {
            _secondsAhead = 0;
        }
        else if (moved < 0)
        {
            _secondsAhead = Math.Max(0, _secondsAhead - moved);
        }
    }

    /// <param name="error">How far the device's clock was set forward while the game runs.</param>
    private void Correct(double error)
    {
        // The same first correction as after the last start: another system on this computer leaves the clock behind, and the break was longer than it told.
        bool isUsual = !_isCorrected && error > 0 && !_isBreakUnknown && Math.Abs(error - _correction) < RepetitionToleranceInSeconds;
        _secondsAhead -= isUsual ? 0 : error;
        (_correction, _isCorrected) = (error, true);
        if (_isBreakUnknown && _secondsAhead < 0)
        {
            // The device's clock is right again, which tells how long the game had been closed.
            (_secondsAhead, _isBreakUnknown) = (0, false);
        }

        VaskLogger.Log($"The device's clock was set by {error:0} s; the game's is now {_secondsAhead:0} s ahead", LogCategoryType.App);
        SaveTime();
        Preferences.Flush();
    }
}
