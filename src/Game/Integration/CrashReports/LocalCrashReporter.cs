/*
 * Holds events, breadcrumbs and keys in memory and writes to the log only when an exception is
 * reported. That report takes the keys and breadcrumbs along, while events can only be read
 * through their property. Both queues drop their oldest entry once they exceed their limit.
 */
using System.Globalization;
using Engine;

namespace Game;

/// <summary>Keeps the reports on this computer: faults in the log, with what was known then.</summary>
public sealed class LocalCrashReporter : ICrashReporter
{
    private const int MostEvents = 200, MostBreadcrumbs = 20;

    private readonly SortedDictionary<string, string> _keys = new(StringComparer.Ordinal);
    private readonly Queue<string> _events = new();
    private readonly Queue<(string Level, string Filter, string Message)> _breadcrumbs = new();

    public IReadOnlyDictionary<string, string> Keys => _keys;

    /// <summary>The newest ones.</summary>
    public IReadOnlyCollection<string> Events => _events;

    public void LogEvent(string name, params (string Key, object Value)[] parameters)
    {
        // Era 3 and level 40 give "era_completed era=3 level=40"; without parameters the entry is
        // the name alone.
        _events.Enqueue(string.Join(' ', parameters.Select(static pair => string.Create(CultureInfo.InvariantCulture, $"{pair.Key}={pair.Value}")).Prepend(name)));
        // Checked after adding, so the 201st event pushes out the first.
        if (_events.Count > MostEvents)
        {
            _events.Dequeue();
        }
    }

    public void LogException(Exception exception)
    {
        Log.Write($"{exception.GetType().Name}: {exception.Message} ({string.Join(", ", _keys.Select(static pair => $"{pair.Key}={pair.Value}"))})");
        foreach (var (level, filter, message) in _breadcrumbs)
        {
            Log.Write($"  before it: {level} <{filter}> {message}");
        }

        _breadcrumbs.Clear(); // the next report begins where this one ended
    }

    public void LogBreadcrumb(string level, string filter, string message)
    {
        _breadcrumbs.Enqueue((level, filter, message));
        if (_breadcrumbs.Count > MostBreadcrumbs)
        {
            _breadcrumbs.Dequeue();
        }
    }

    /// <summary>
    /// A repeated key replaces its value, and keys outlive a report, unlike breadcrumbs.
    /// </summary>
    public void SetCustomKey(string key, string value) => _keys[key] = value;
}
