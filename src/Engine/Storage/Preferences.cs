namespace Engine;

/// <summary>Numbers and texts by key, kept in one file. They reach it with <see cref="Flush"/>.</summary>
public static class Preferences
{
    /// <summary>The value, or the fallback when there is none of that type.</summary>
    public static T Get<T>(string key, T fallback)
        where T : IParsable<T> =>
        Host.Current.Preferences.Get(key, fallback);

    public static void Set<T>(string key, T value)
        where T : IParsable<T> =>
        Host.Current.Preferences.Set(key, value);

    public static bool Has(string key) => Host.Current.Preferences.Has(key);

    public static void Delete(string key) => Host.Current.Preferences.Delete(key);

    /// <summary>Returns at once; a moment later all is safe on disk.</summary>
    public static void Flush() => Host.Current.Preferences.Flush();
}
