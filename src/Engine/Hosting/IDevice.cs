using System.Numerics;

namespace Engine;

/// <summary>The machine: it shows frames, plays sounds and tells what the player does, by calling the host's input methods.</summary>
public interface IDevice
{
    /// <summary>The window's drawing area in pixels.</summary>
    Vector2 WindowPixels { get; }

    float Dpi { get; }

    string Clipboard { get; set; }

    void Open(Uri address);

    void Rumble(float strength, float seconds);

    /// <summary>Show a frame. Nothing of it may be kept.</summary>
    void Draw(Frame frame);

    /// <summary>Start a voice that plays a sound. The number tells <see cref="SetVolume"/> and <see cref="Stop"/> which one.</summary>
    int Play(Sound sound, float volume, bool loops);

    void SetVolume(int voice, float volume);

    void Stop(int voice);
}
