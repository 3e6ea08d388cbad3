using System.Numerics;

namespace Engine;

/// <summary>The platform backend: renders frames, plays sounds and feeds input to the host.</summary>
public interface IDevice
{
    /// <summary>The size of the window's drawable area, in pixels.</summary>
    Vector2 WindowSize { get; }

    float Dpi { get; }

    string Clipboard { get; set; }

    /// <inheritdoc cref="Desktop.Locale"/>
    string Locale => Desktop.DefaultLocale;

    void OpenUrl(Uri address);

    /// <summary>Does nothing on a device without a system cursor.</summary>
    void SetCursorVisible(bool isVisible)
    {
    }

    void Rumble(float strength, float seconds);

    /// <summary>Renders a frame. The frame is reused, so implementations must not keep references to it.</summary>
    void Draw(Frame frame);

    /// <summary>Starts playing a sound and returns a voice id for <see cref="SetVolume"/> and <see cref="Stop"/>.</summary>
    int Play(Sound sound, float volume, bool loop);

    void SetVolume(int voice, float volume);

    void Stop(int voice);
}
