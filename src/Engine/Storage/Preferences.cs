namespace Engine;

/// <summary>A persistent key-value store. Changes are saved only by <see cref="Flush"/>.</summary>
public static class Preferences
{
    /// <summary>True if the store is empty because every copy of its file was damaged.</summary>
    public static bool WasLost => Host.Current.Preferences.WasLost;

    /// <summary>The stored value, or the fallback if the key is missing or cannot be parsed as T.</summary>
    public static T Get<T>(string key, T fallback)
        where T : IParsable<T> =>
        Host.Current.Preferences.Get(key, fallback);

    /// <summary>The value in the version of the file before the one this run started with, for recovery.</summary>
    public static T GetPrevious<T>(string key, T fallback)
        where T : IParsable<T> =>
        Host.Current.Preferences.GetPrevious(key, fallback);

    public static void Set<T>(string key, T value)
        where T : IParsable<T> =>
        Host.Current.Preferences.Set(key, value);

    public static bool Has(string key) => Host.Current.Preferences.Has(key);

    public static void Delete(string key) => Host.Current.Preferences.Delete(key);

    /// <summary>Saves pending changes asynchronously.</summary>
    public static void Flush() => Host.Current.Preferences.Flush();
}
