using Engine;
using Game.Ui;

namespace Vask;

/// <summary>Creates the window and the engine's host as the command line asks.</summary>
internal sealed class HostFactory(CommandLine options)
{
    private UiAssets? _uiAssets;

    /// <returns>Null if nothing is drawn.</returns>
    public SdlDevice? CreateDevice()
    {
        if (options.Headless && !options.TakesScreenshots)
        {
            return null;
        }

        _uiAssets = new UiAssets(Installation.ContentFolder); // they load while the window opens
        bool isOffscreen = options.TakesScreenshots || options.Bench;
        return new SdlDevice(new SdlOptions
        {
            Title = "Vask",
            Icon = Installation.WindowIcon,
            Width = options.Width,
            Height = options.Height,
            FitsDisplay = !options.HasSize && !isOffscreen,
            RestsWithoutFocus = !options.IsTool,
            Offscreen = isOffscreen,
            ForcesOpenGl = options.OpenGl,
        });
    }

    /// <param name="store">Defaults to the saved game that the command line asks for.</param>
    public Host CreateHost(IDevice? device, IStore? store = null) => new(new HostOptions
    {
        Device = device,
        ContentFolder = Installation.ContentFolder,
        UiAssets = _uiAssets,
        ReactionSeconds = options.IsPlayedByHand ? Modal.AppearSeconds : 0,
        Seed = options.Seed ?? (options.IsTool ? 1 : Environment.TickCount),
        Store = store ?? (options.DataFolder == null ? new MemoryStore() : new FileStore(options.DataFolder)),
        Clock = options.Headless || options.TakesScreenshots || options.Bench ? new SteppedClock(new DateTimeOffset(2026, 1, 1, 12, 0, 0, TimeSpan.Zero)) : new SystemClock(),
        WindowSize = new(options.Width, options.Height),
    });
}
