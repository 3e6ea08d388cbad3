/*
 * Turns the game's level and custom events into queued analytics requests. Init adds an
 * OmbreluxCore to the scenes, whose StartUp must complete before the queue begins to send. The
 * level methods set crash report keys, let the core's LevelMonitor update its counters, and hand
 * over to CustomEvent, which builds the EventData record and queues it. Without a live core,
 * events are logged and dropped.
 */
using Engine;
using Game.Data;

namespace Game.Integration;

/// <summary>The game's facade for the publisher SDK.</summary>
public static class Ombrelux
{
    public const string LEVEL_STARTED = "level_started";
    public const string LEVEL_COMPLETED = "level_completed";
    public const string LEVEL_FAILED = "level_failed";

    private const string EventPath = "/v3/event";

    private static readonly HostEvent<Action> _levelCompleted = new();

    /// <summary>Raised after the level-completed event is queued.</summary>
    public static event Action OnLevelCompleted { add => _levelCompleted.Add(value); remove => _levelCompleted.Remove(value); }

    /// <summary>Creates the core. Wait for <see cref="OmbreluxCore.StartUp"/> before initializing the managers.</summary>
    public static OmbreluxCore Init()
    {
        // Repeated calls return the live core, so that a second queue and focus handler are not
        // created beside it.
        if (OmbreluxCore.Instance is { } running)
        {
            return running;
        }

        OmbreluxLog.Log("OMBRELUX", "Initializing SDK...");
        var core = new OmbreluxCore();
        Scenes.Add(new SceneObject { Name = nameof(OmbreluxCore), KeepAcrossScenes = true, Components = [core] });
        return core;
    }

    public static void SaveStorage() => DataManager.Instance.Save();

    /// <param name="originalLevelId">If empty, the most recently started level is used.</param>
    public static void Event(string type, int level, Params? parameters, string originalLevelId = "") =>
        CustomEvent(type, level, originalLevelId, 0, parameters);

    public static void LevelStarted(int level, string originalLevelId, Params? parameters)
    {
        // This call is static and needs no core, so the keys are set even for an event that is
        // dropped below.
        LevelMonitor.SetLevelKeys(level, originalLevelId);
        OmbreluxCore.Instance?.LevelMonitor.OnLevelStarted(level, originalLevelId);
        CustomEvent(LEVEL_STARTED, level, originalLevelId, 0, parameters);
    }

    public static void LevelCompleted(int level, string originalLevelId, Params? parameters)
    {
        LevelMonitor.SetLevelKeys(level, originalLevelId);
        // The monitor measures the duration, so it must run before the event is built. Without a
        // core nothing is counted and the duration is 0.
        long time = OmbreluxCore.Instance?.LevelMonitor.OnLevelCompleted(level, originalLevelId) ?? 0;
        CustomEvent(LEVEL_COMPLETED, level, originalLevelId, time, parameters);
        // Listeners run even when the event was dropped for want of a core.
        _levelCompleted.Listeners?.Invoke();
    }

    public static void LevelFailed(int level, string originalLevelId, Params? parameters)
    {
        LevelMonitor.SetLevelKeys(level, originalLevelId);
        long time = OmbreluxCore.Instance?.LevelMonitor.OnLevelFailed(level, originalLevelId) ?? 0;
        CustomEvent(LEVEL_FAILED, level, originalLevelId, time, parameters);
    }

    /// <summary>Opens the support page, if one is configured.</summary>
    public static void ShowFAQ() => OpenPage(ServiceSettings.Current.SupportPage);

    /// <summary>
    /// The common end of all event methods. levelTime is 0 except for completed and failed levels.
    /// </summary>
    private static void CustomEvent(string type, int level, string originalLevelId, long levelTime, Params? parameters)
    {
        OmbreluxLog.Log("EVENT", $"Event: {type}, Level: {level}, Parameters: {parameters}");
        if (OmbreluxCore.Instance is not { } core)
        {
            Log.Write($"Dropped event {type}: the SDK is not initialized.");
            return;
        }

        // Level ID and revenue are read now, so a request sent much later still describes the
        // moment of the event.
        var record = new EventData
        {
            type = type,
            level = level,
            level_id = originalLevelId.Length > 0 ? originalLevelId : core.LevelMonitor.LevelId,
            level_time = levelTime,
            ltv = LtvManager.GetInstance().LifeTimeRevenue,
        };
        if (parameters != null)
        {
            record.SetParameters(parameters);
        }

        // With no host configured the URL is only the path, and AddToQueue records the request
        // locally instead of sending it.
        core.AddToQueue(new OmbreluxRequest(ServiceSettings.Current.Host + EventPath, record));
    }

    private static void OpenPage(string page)
    {
        if (!string.IsNullOrEmpty(page))
        {
            Desktop.OpenUrl(page);
        }
    }
}
