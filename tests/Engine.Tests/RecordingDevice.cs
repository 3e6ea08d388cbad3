using System.Numerics;

namespace Engine.Tests;

/// <summary>A device that keeps what it was given to draw.</summary>
internal sealed class RecordingDevice : IDevice
{
    public List<DrawCommand> Commands { get; } = [];

    public List<View> Views { get; } = [];

    public Figure[] Figures { get; private set; } = [];

    public Vector4[] Poses { get; private set; } = [];

    public Vector2 WindowPixels => new(540, 960);

    public float Dpi => 96;

    public string Clipboard { get; set; } = "";

    public bool Keeps { get; set; } = true;

    public void Open(Uri address) { }

    public void Rumble(float strength, float seconds) { }

    public void Draw(Frame frame)
    {
        if (!Keeps)
        {
            return;
        }

        Commands.Clear();
        Commands.AddRange(frame.Commands.Items);
        Views.Clear();
        Views.AddRange(frame.Views.Items);
        Figures = frame.Figures.Items.ToArray();
        Poses = frame.Poses.Items.ToArray();
    }

    public int Play(Sound sound, float volume, bool loops) => 0;

    public void SetVolume(int voice, float volume) { }

    public void Stop(int voice) { }
}
