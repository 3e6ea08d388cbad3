using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>A device that makes the host build every frame but displays nothing.</summary>
internal sealed class NullDevice : IDevice
{
    public Vector2 WindowSize { get; init; } = new(540, 960);

    public float Dpi { get; init; } = 96;

    public string Clipboard { get; set; } = "";

    public void OpenUrl(Uri address) { }

    public void Rumble(float strength, float seconds) { }

    public void Draw(Frame frame) { }

    public int Play(Sound sound, float volume, bool loop) => 0;

    public void SetVolume(int voice, float volume) { }

    public void Stop(int voice) { }
}
