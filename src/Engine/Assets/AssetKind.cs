namespace Engine;

/// <summary>Locates and reads the assets of one type. Reading may run on any thread and must not touch the scene.</summary>
/// <param name="Folder">Relative to the content folder.</param>
/// <param name="Read">Parses a file into an asset.</param>
internal sealed record AssetKind(string Folder, string Extension, Func<AssetSource, object> Read)
{
    /// <summary>The asset's path, relative to the content folder.</summary>
    public string RelativePath(string name) => Path.Combine(Folder, name + Extension);
}
