namespace Game.Integration;

/// <summary>A crash reporting service that also accepts analytics events.</summary>
public interface ICrashReporter
{
    void LogEvent(string name, params (string Key, object Value)[] parameters);

    void LogException(Exception exception);

    /// <summary>Records a breadcrumb. The most recent ones are attached to the next report.</summary>
    void LogBreadcrumb(string level, string filter, string message);

    /// <summary>Sets a value attached to every later report.</summary>
    void SetCustomKey(string key, string value);
}
