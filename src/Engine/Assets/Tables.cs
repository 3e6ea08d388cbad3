namespace Engine;

/// <summary>Settings in text files under <c>tables</c>: plain classes with public fields, each file read once and shared by reference.</summary>
public static class Tables
{
    /// <summary>
    /// Fields keep their defaults where the file is silent. Assets and other tables are written by name.
    /// A missing one that isn't optional stops the load, naming file and field.
    /// </summary>
    public static T Get<T>(string file)
        where T : class, new() =>
        Host.Current.Assets.Tables.Get<T>(file);

    /// <summary>True if the file has been loaded, directly or through a reference in another table.</summary>
    public static bool IsLoaded(string file) => Host.Current.Assets.Tables.IsLoaded(file);
}
