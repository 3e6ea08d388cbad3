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
    private readonly FramePainter painter;
    private readonly SoundMixer mixer;
    private readonly GamePad pad = new();

    public SdlDevice(SdlOptions options)
    {
        this.options = options;
        window = new Window(options);
        mixer = new SoundMixer(options.Offscreen);
        painter = new FramePainter(window.Card);
    }

    public Vector2 WindowPixels => window.Size;

    public float Dpi => window.Dpi;

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>A file to write the next frame to, as a PNG picture.</summary>
    public string? SaveNextFrame { get; set; }

    /// <summary>The time that all frames took to be drawn, to measure it.</summary>
    public double DrawingSeconds { get; private set; }

    /// <summary>Step the host with the display's rhythm until the player closes the window.</summary>
    /// <param name="until">Ends it earlier.</param>
    public void Run(Host host, Func<bool>? until = null)
    {
        var events = new EventReader(host, window);
        var pace = new Pace(window.IsSynchronous);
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
            host.Step(pace.NextFrame());
        }
    }

    /// <summary>As if the player had closed the window. Any thread may ask for it.</summary>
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
        painter.Draw(frame, window.Size, options.Bars);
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
