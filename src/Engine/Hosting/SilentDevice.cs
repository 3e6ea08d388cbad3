using System.Numerics;

namespace Engine;

/// <summary>Base class of devices that only take pictures: without sound, rumble or web pages.</summary>
public abstract class SilentDevice : IDevice
{
    public abstract Vector2 WindowSize { get; }

    public abstract float Dpi { get; }

    public string Clipboard { get; set; } = "";

    public abstract void Draw(Frame frame);

    public void OpenUrl(Uri address)
    {
    }

    public void Rumble(float strength, float seconds)
    {
    }

    public int Play(Sound sound, float volume, bool loop) => 0;

    public void SetVolume(int voice, float volume)
    {
    }

    public void Stop(int voice)
    {
    }
}
