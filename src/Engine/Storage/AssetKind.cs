namespace Engine;

/// <summary>How assets of one type are found and read. Reading may run on any thread and must not touch the scene.</summary>
/// <param name="Find">The asset's file below the content folder.</param>
/// <param name="Read">Turns the file into the asset.</param>
internal sealed record AssetKind(Func<string, string> Find, Func<AssetSource, object> Read);

/// <param name="Name">The asset's name.</param>
/// <param name="Path">Its file.</param>
internal readonly record struct AssetSource(AssetStore Store, string Name, string Path);
