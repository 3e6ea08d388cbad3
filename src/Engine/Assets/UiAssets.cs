namespace Engine;

/// <summary>
/// The atlas and the fonts. Each host creates its own unless <see cref="HostOptions.UiAssets"/> is set, which lets them
/// load while the window opens, and lets the successive hosts of one device share them.
/// </summary>
public sealed class UiAssets : IDisposable
{
    private readonly Lazy<Atlas> _atlas;
    private readonly Task _preloading;

    /// <param name="hasPixels">False when headless: only sizes are needed, and they are read on first use.</param>
    public UiAssets(string contentFolder, bool hasPixels = true)
    {
        _atlas = new(() => new Atlas(Path.Combine(contentFolder, "icons"), hasPixels));
        Fonts = new FontLibrary(Path.Combine(contentFolder, "fonts"), _atlas);
        _preloading = hasPixels ? Task.Run(() => (Atlas, Fonts.Default)) : Task.CompletedTask; // the first frame needs both
    }

    internal Atlas Atlas => _atlas.Value;

    internal FontLibrary Fonts { get; }

    public void Dispose()
    {
        Task.WaitAny(_preloading); // unlike Wait, does not throw a loading error again
        if (_atlas.IsValueCreated)
        {
            Atlas.Dispose();
        }
    }
}
