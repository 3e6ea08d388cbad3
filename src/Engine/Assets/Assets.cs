namespace Engine;

/// <summary>What is loaded at run time, by name: models, sprites, fonts, sounds, effects.</summary>
public static class Assets
{
    /// <summary>An asset, at once. For icons, fonts and small things.</summary>
    public static T Get<T>(string name)
        where T : class =>
        Host.Current.Assets.Get<T>(name);

    public static bool Has<T>(string name)
        where T : class =>
        Host.Current.Assets.Has<T>(name);

    /// <summary>It is there: <see cref="Get"/> has nothing to read.</summary>
    public static bool IsLoaded<T>(string name)
        where T : class =>
        Host.Current.Assets.IsLoaded<T>(name);

    /// <summary>The names of all models, sounds or fonts that there are files of.</summary>
    public static IEnumerable<string> NamesOf<T>()
        where T : class =>
        Host.Current.Assets.NamesOf<T>();

    /// <summary>Load an asset on another thread. A failed load is tried again next time.</summary>
    public static Loading<T> Load<T>(string name)
        where T : class =>
        Host.Current.Assets.Load<T>(name);

    /// <summary>Load all that <c>labels.json</c> lists under a label.</summary>
    public static Loading LoadLabel(string label) => Host.Current.Assets.LoadLabel(label);

    /// <summary>Forget an asset, or all of a label. What still uses it keeps it.</summary>
    public static void Release(string name) => Host.Current.Assets.Release(name);
}
