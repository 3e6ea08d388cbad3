namespace Game;

/// <summary>The second analytics service, which also collects faults.</summary>
public interface ICrashReporter
{
    void LogEvent(string name, params (string Key, object Value)[] parameters);

    void LogException(Exception exception);

    /// <summary>Comes with every later report.</summary>
    void SetCustomKey(string key, string value);
}
