/*
 * Counts level starts, completions, failures, sessions, ads and play time, keeping totals in
 * preferences and per-session counts in fields that are mirrored there. A level runs from
 * OnLevelStarted to OnLevelCompleted or OnLevelFailed, which update their own counters before End
 * records the outcome and returns the duration. OnSessionStarted and OnSessionEnded bracket each
 * stretch of window focus and so bound the play time. GetVariables hands the totals to dynamic
 * event conditions.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Integration;

/// <summary>Persistent level, session and ad counters for the publisher's services.</summary>
public sealed class LevelMonitor
{
    private const string Prefix = "ombrelux_";

    /// <summary>One bit for each of the last ten levels, set if it was failed.</summary>
    private const int LastLevelsMask = 0x3FF;

    /// <summary>
    /// Timestamp of the latest level start; 0 until a level starts in this instance.
    /// </summary>
    private long _startTime;
    /// <summary>
    /// The Time.Real value up to which play time is already in the stored total.
    /// </summary>
    private double _countedUntil;
    private int _sessionFails, _recurringFails, _sessionStarts, _sessionCompletes;

    public int Level { get; private set; }

    /// <summary>ID of the most recently started level.</summary>
    public string LevelId { get; private set; } = "";

    private static int TotalCompletes => Get("level_complete_count");

    /// <summary>
    /// Adds the stretch since _countedUntil to the stored total: with 100 stored, _countedUntil at
    /// 20 and Time.Real at 50, the result is 130.
    /// </summary>
    private double SecondsPlayed => Preferences.Get(OmbreluxConstants.TimeSpend, 0.0) + Time.Real - _countedUntil;

    /// <summary>Attaches the player's progress to crash reports.</summary>
    public static void SetLevelKeys(int level, string levelId)
    {
        OmbreluxLog.LogCustomKey("last_completed_level", level.ToString(CultureInfo.InvariantCulture));
        OmbreluxLog.LogCustomKey("last_completed_level_id", levelId);
        OmbreluxLog.LogCustomKey("total_level_completes", TotalCompletes.ToString(CultureInfo.InvariantCulture));
    }

    public void OnLevelStarted(int level, string levelId)
    {
        Level = level;
        LevelId = levelId;
        _startTime = Utils.Timestamp();
        Set("current_level", level);
        Set("current_level_id", levelId);
        Set("level_start_count", Get("level_start_count") + 1);
        Set("session_level_start_count", ++_sessionStarts);
    }

    /// <returns>The level's duration in milliseconds.</returns>
    public long OnLevelCompleted(int level, string levelId)
    {
        Set("level_complete_count", TotalCompletes + 1);
        Set("session_level_complete_count", ++_sessionCompletes);
        return End(level, levelId, isFailed: false);
    }

    /// <returns>The level's duration in milliseconds.</returns>
    public long OnLevelFailed(int level, string levelId)
    {
        Set("session_level_fail_count", ++_sessionFails);
        // Reads last_level before End overwrites it. The first failure of a session counts, and
        // later ones only if they hit the level that ended last.
        if (_recurringFails == 0 || level == Get("last_level"))
        {
            Set("session_level_recurring_fail_count", ++_recurringFails);
        }

        return End(level, levelId, isFailed: true);
    }

    /// <summary>Called when the window loses focus.</summary>
    public void OnSessionEnded()
    {
        Preferences.Set(OmbreluxConstants.TimeSpend, SecondsPlayed);
        // Moves the mark after saving, so that the stretch just stored is not added again: 130
        // stored with the mark at 50 still gives 130 at time 50.
        _countedUntil = Time.Real;
    }

    /// <summary>Called when the window gains focus.</summary>
    public void OnSessionStarted()
    {
        // Skips the time spent without focus, which would otherwise count as play time.
        _countedUntil = Time.Real;
        OmbreluxLog.LogCustomKey("total_time_spent", SecondsPlayed.ToString("F0", CultureInfo.InvariantCulture));
        _sessionFails = 0;
        _recurringFails = 0;
        _sessionStarts = 0;
        _sessionCompletes = 0;
        int today = DateOnly.FromDateTime(Time.LocalNow.DateTime).DayNumber;
        // The stored day is compared before the next line replaces it. The third session of a day
        // stores 3, and the first one of the next day stores 1.
        Set("daily_session_count", Get("daily_session_day") == today ? Get("daily_session_count") + 1 : 1);
        Set("daily_session_day", today);
        Set("total_session_count", Get("total_session_count") + 1);
        OmbreluxLog.LogCustomKey("current_session_count", Get("total_session_count").ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>The variables available to <see cref="DynamicEvent"/> conditions.</summary>
    public Dictionary<string, double> GetVariables() => new()
    {
        ["level"] = Level,
        ["totalInterstitialCount"] = Get("interstitial_count"),
        ["totalRewardedCount"] = Get("rewarded_count"),
        ["timespend"] = SecondsPlayed / 60,
        ["ltv"] = LtvManager.GetInstance().LifeTimeRevenue,
    };

    public void OnRewardedAdWatched() => Set("rewarded_count", Get("rewarded_count") + 1);

    public void OnInterstitialShown() => Set("interstitial_count", Get("interstitial_count") + 1);

    private long End(int level, string levelId, bool isFailed)
    {
        Set("last_level", level);
        Set("last_level_id", levelId);
        Set("last_level_state", isFailed ? "FAILED" : "SUCCESS");
        // Shifts the newest result into bit 0 and masks off the eleventh. A history of binary 101
        // followed by a failure becomes 1011, so the fail count is 3.
        int history = ((Get("last_levels_history") << 1) | (isFailed ? 1 : 0)) & LastLevelsMask;
        Set("last_levels_history", history);
        Set("last_levels_fail_count", BitOperations.PopCount((uint)history));
        // Without a level start there is nothing to measure from, so the duration is 0.
        return _startTime == 0 ? 0 : Utils.Timestamp() - _startTime;
    }

    /// <summary>
    /// A missing key reads as 0, so new counters need no setup.
    /// </summary>
    private static int Get(string key) => Preferences.Get(Prefix + key, 0);

    private static void Set<T>(string key, T value)
        where T : IParsable<T> =>
        Preferences.Set(Prefix + key, value);
}
