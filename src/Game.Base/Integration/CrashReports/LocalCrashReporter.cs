/*
 * Keeps recent events and breadcrumbs in bounded queues and custom keys in a sorted dictionary,
 * all in memory. LogException writes the exception with the current keys, then the breadcrumbs
 * from oldest to newest, and empties only the breadcrumb queue. Keys therefore carry over to later
 * reports.
 */
using System.Globalization;
using Engine;

namespace Game.Integration;

/// <summary>Offline crash reporter: writes exceptions to the log with their custom keys and breadcrumbs.</summary>
public sealed class LocalCrashReporter : ICrashReporter
{
    private const int MaxEvents = 200, MaxBreadcrumbs = 20;

    /// <summary>
    /// Ordinal sorting gives the keys the same order in every report, whatever the culture.
    /// </summary>
    private readonly SortedDictionary<string, string> _keys = new(StringComparer.Ordinal);
    private readonly Queue<string> _events = new();
    private readonly Queue<(string Level, string Filter, string Message)> _breadcrumbs = new();

    public IReadOnlyDictionary<string, string> Keys => _keys;

    /// <summary>The most recent events.</summary>
    public IReadOnlyCollection<string> Events => _events;

    public void LogEvent(string name, params (string Key, object Value)[] parameters)
    {
        // Joins the name and its pairs with spaces, such as "era_completed era=3 level=42".
        _events.Enqueue(string.Join(' ', parameters.Select(static pair => string.Create(CultureInfo.InvariantCulture, $"{pair.Key}={pair.Value}")).Prepend(name)));
        // Each call adds one entry, so removing one is enough to stay within the limit.
        if (_events.Count > MaxEvents)
        {
            _events.Dequeue();
        }
    }

    public void LogException(Exception exception)
    {
        Log.Write($"{exception.GetType().Name}: {exception.Message} ({string.Join(", ", _keys.Select(static pair => $"{pair.Key}={pair.Value}"))})");
        foreach (var (level, filter, message) in _breadcrumbs)
        {
            Log.Write($"  breadcrumb: {level} <{filter}> {message}");
        }

        _breadcrumbs.Clear(); // each breadcrumb appears in only one report
    }

    public void LogBreadcrumb(string level, string filter, string message)
    {
        _breadcrumbs.Enqueue((level, filter, message));
        if (_breadcrumbs.Count > MaxBreadcrumbs)
        {
            _breadcrumbs.Dequeue();
        }
    }

    /// <summary>
    /// Setting a key again replaces its earlier value.
    /// </summary>
    public void SetCustomKey(string key, string value) => _keys[key] = value;
}
