using System.Diagnostics;
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>A native window with drawing, sound and input, on Linux, Windows and macOS.</summary>
public sealed class SdlDevice : IDevice, IDisposable
{
    /// <summary>Enough for a loading screen to fade out.</summary>
    private const float FadeSeconds = 0.5f;

    private readonly Window _window;
    private readonly IFrameRenderer _renderer;
    private readonly SoundMixer _mixer;
    private readonly GamePad _pad = new();
    private readonly bool _restsWithoutFocus;

    public SdlDevice(SdlOptions options)
    {
        _restsWithoutFocus = options.RestsWithoutFocus;
        _window = new Window(options);
        _mixer = new SoundMixer(options.Offscreen);
        _renderer = _window.Graphics is { } graphics ? new FrameRenderer(graphics) : new SoftwareRenderer();
    }

    public Vector2 WindowSize => _window.Size;

    public float Dpi => _window.Dpi;

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>If set, the next frame is saved to this path as a PNG.</summary>
    public string? SaveNextFrame { get; set; }

    /// <summary>Total time spent drawing, for benchmarks.</summary>
    public double DrawingSeconds { get; private set; }

    /// <summary>Runs the main loop until the player closes the window.</summary>
    /// <param name="stopWhen">An optional extra exit condition.</param>
    public void Run(Host host, Func<bool>? stopWhen = null)
    {
        var events = new EventReader(host, _window);
        var pacer = new FramePacer(_window);
        bool isResting = false;
        double awakeUntil = 0;
        while (!events.IsClosed && stopWhen?.Invoke() != true)
        {
            if (isResting)
            {
                events.Wait();
            }

            events.Read();
            _window.ShowNotice(host.TakeDueNotice(), events.HasFocus);
            awakeUntil = host.IsLoading ? Time.Real + FadeSeconds : awakeUntil;
            isResting = _restsWithoutFocus && !events.HasFocus && !events.FocusChanged && Time.Real >= awakeUntil;
            _mixer.Pause(isResting);
            if (isResting)
            {
                if (events.IsExposed)
                {
                    host.Step(0); // shows the same moment again, perhaps in another size
                }

                continue;
            }

            _mixer.Update();
            float seconds = pacer.NextFrame(host.IsLoading);
            _window.WaitsForDisplay = !pacer.Hurries;
            host.Step(seconds);
        }
    }

    /// <summary>Requests a quit, as if the player had closed the window. Thread-safe.</summary>
    public unsafe void Close()
    {
        var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&quit);
    }

    public string Locale => field ??= SystemLocale.Read();

    public void OpenUrl(Uri address) => SDL_OpenURL(address.AbsoluteUri);

    public void SetCursorVisible(bool isVisible) => _ = isVisible ? SDL_ShowCursor() : SDL_HideCursor();

    public void Rumble(float strength, float seconds) => _pad.Rumble(strength, seconds);

    public void Draw(Frame frame)
    {
        long start = Stopwatch.GetTimestamp();
        _renderer.Draw(frame, _window);
        if (SaveNextFrame is { } path)
        {
            SaveNextFrame = null;
            _window.SaveScreenshot(path);
        }

        _window.Present();
        DrawingSeconds += Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    public int Play(Sound sound, float volume, bool loop) => _mixer.Play(sound, volume, loop);

    public void SetVolume(int voice, float volume) => _mixer.SetVolume(voice, volume);

    public void Stop(int voice) => _mixer.Stop(voice);

    public void Dispose()
    {
        _pad.Dispose();
        _mixer.Dispose();
        (_renderer as IDisposable)?.Dispose();
        _window.Dispose();
        SDL_Quit();
    }
}
