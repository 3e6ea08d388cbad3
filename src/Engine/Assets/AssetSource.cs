namespace Engine;

/// <param name="Name">The name that the asset is requested by.</param>
/// <param name="Path">The full path of the asset's file.</param>
internal readonly record struct AssetSource(AssetStore Store, string Name, string Path);
