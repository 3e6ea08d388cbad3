using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>Everything is painted for it, and it shows nothing.</summary>
internal sealed class BlindDevice : IDevice
{
    public Vector2 WindowPixels { get; init; } = new(540, 960);

    public float Dpi { get; init; } = 96;

    public string Clipboard { get; set; } = "";

    public void Open(Uri address) { }

    public void Rumble(float strength, float seconds) { }

    public void Draw(Frame frame) { }

    public int Play(Sound sound, float volume, bool loops) => 0;

    public void SetVolume(int voice, float volume) { }

    public void Stop(int voice) { }
}
