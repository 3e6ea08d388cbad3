using System.Diagnostics;
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>A native window with drawing, sound and input, on Linux, Windows and macOS.</summary>
public sealed class SdlDevice : IDevice, IDisposable
{
    private readonly SdlOptions options;
    private readonly Window window;
    private readonly FramePainter renderer;
    private readonly SoundMixer mixer;
    private readonly GamePad pad = new();

    public SdlDevice(SdlOptions options)
    {
        this.options = options;
        window = new Window(options);
        mixer = new SoundMixer(options.Offscreen);
        renderer = new FramePainter(window.Card);
    }

    public Vector2 WindowPixels => window.Size;

    public float Dpi => window.Dpi;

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
    /// <param name="until">An optional extra exit condition.</param>
    public void Run(Host host, Func<bool>? until = null)
    {
        var events = new EventReader(host, window);
        var pacer = new Pace(window.IsSynchronous);
        while (!events.IsClosed && until?.Invoke() != true)
        {
            events.Read();
            bool isHidden = window.IsMinimised && !events.HasNews;
            mixer.Pause(isHidden);
            if (isHidden)
            {
                events.Wait();
                continue;
            }

            mixer.Update();
            host.Step(pacer.NextFrame());
        }
    }

    /// <summary>Requests a quit, as if the player had closed the window. Thread-safe.</summary>
    public unsafe void Close()
    {
        var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&quit);
    }

    public void Open(Uri address) => SDL_OpenURL(address.AbsoluteUri);

    public void Rumble(float strength, float seconds) => pad.Rumble(strength, seconds);

    public void Draw(Frame frame)
    {
        long start = Stopwatch.GetTimestamp();
        renderer.Draw(frame, window.Size, options.Bars);
        if (SaveNextFrame is { } path)
        {
            SaveNextFrame = null;
            window.Save(path);
        }

        window.Show();
        DrawingSeconds += Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    public int Play(Sound sound, float volume, bool loops) => mixer.Play(sound, volume, loops);

    public void SetVolume(int voice, float volume) => mixer.SetVolume(voice, volume);

    public void Stop(int voice) => mixer.Stop(voice);

    public void Dispose()
    {
        pad.Dispose();
        mixer.Dispose();
        window.Dispose();
        SDL_Quit();
    }
}
