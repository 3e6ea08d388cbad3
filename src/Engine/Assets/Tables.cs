namespace Engine;

/// <summary>Configuration in JSON files under <c>tables</c>, mapped to classes with public fields. Each file is read once and shared by reference.</summary>
public static class Tables
{
    /// <summary>
    /// Fields that the file omits keep their defaults. Assets and other tables are referenced by name.
    /// A missing required reference throws, naming the file and the field.
    /// </summary>
    public static T Get<T>(string file)
        where T : class, new() =>
        Host.Current.Assets.Tables.Get<T>(file);

    /// <summary>
    /// Reads a table and discards it, so that the serializer is ready for its classes, which takes far longer than the reading.
    /// Needs no host and may run on any thread.
    /// </summary>
    public static void WarmUp(string contentFolder, Type type, string file) => new TableReader(contentFolder, null).Get(type, file);

    /// <summary>The names of all tables in a folder and its subfolders, sorted, as <see cref="Get"/> takes them.</summary>
    public static IEnumerable<string> NamesIn(string folder)
    {
        string root = Path.Combine(Host.Current.Options.ContentFolder, "tables");
        return Directory.EnumerateFiles(Path.Combine(root, folder), "*.json", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(root, file), null).Replace('\\', '/'))
            .Order(StringComparer.Ordinal);
    }

    /// <summary>True if the file has been loaded, directly or through a reference in another table.</summary>
    public static bool IsLoaded(string file) => Host.Current.Assets.Tables.IsLoaded(file);
}
