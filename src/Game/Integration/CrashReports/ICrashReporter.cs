namespace Game;

/// <summary>The second analytics service, which also collects faults.</summary>
public interface ICrashReporter
{
    void LogEvent(string name, params (string Key, object Value)[] parameters);

    void LogException(Exception exception);

    /// <summary>What happened on the way: the last ones come with a report.</summary>
    void LogBreadcrumb(string level, string filter, string message);

    /// <summary>Comes with every later report.</summary>
    void SetCustomKey(string key, string value);
}
