namespace Engine;

/// <summary>How assets of one type are found and read. Reading may run on any thread and must not touch the scene.</summary>
/// <param name="Folder">Where its files lie below the content folder.</param>
/// <param name="Read">Turns the file into the asset.</param>
internal sealed record AssetKind(string Folder, string Ending, Func<AssetSource, object> Read)
{
    /// <summary>An asset's file below the content folder.</summary>
    public string Find(string name) => Path.Combine(Folder, name + Ending);
}

/// <param name="Name">The asset's name.</param>
/// <param name="Path">Its file.</param>
internal readonly record struct AssetSource(AssetStore Store, string Name, string Path);
