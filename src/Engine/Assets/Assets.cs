namespace Engine;

/// <summary>Loads models, sprites, fonts, sounds and effects by name.</summary>
public static class Assets
{
    /// <summary>Loads an asset synchronously. Meant for icons, fonts and other small assets.</summary>
    public static T Get<T>(string name)
        where T : class =>
        Host.Current.Assets.Get<T>(name);

    public static bool Has<T>(string name)
        where T : class =>
        Host.Current.Assets.Has<T>(name);

    /// <summary>True if the asset is cached, so <see cref="Get"/> will not read a file.</summary>
    public static bool IsLoaded<T>(string name)
        where T : class =>
        Host.Current.Assets.IsLoaded<T>(name);

    /// <summary>The names of all assets of a type in the content folder.</summary>
    public static IEnumerable<string> NamesOf<T>()
        where T : class =>
        Host.Current.Assets.NamesOf<T>();

    /// <summary>Loads an asset on a background thread. Failures are not cached, so the next call retries.</summary>
    public static LoadOperation<T> Load<T>(string name)
        where T : class =>
        Host.Current.Assets.Load<T>(name);

    /// <summary>Loads every model that <c>labels.json</c> lists under the label.</summary>
    public static LoadOperation LoadLabel(string label) => Host.Current.Assets.LoadLabel(label);

    /// <summary>Removes an asset, or all assets of a label, from the cache. Existing references stay valid.</summary>
    public static void Release(string name) => Host.Current.Assets.Release(name);
}
