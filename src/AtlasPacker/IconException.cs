namespace AtlasPacker;

/// <summary>A mistake in an icon, a sidecar or an alias file.</summary>
public sealed class IconException(string file, string message) : Exception(message)
{
    public string File { get; } = file;
}
