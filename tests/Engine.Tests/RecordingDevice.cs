using System.Numerics;

namespace Engine.Tests;

/// <summary>A device that keeps what it was given to draw.</summary>
internal sealed class RecordingDevice : IDevice
{
    /// <summary>All but the changes of the view.</summary>
    public List<DrawCommand> Commands { get; } = [];

    /// <summary>Those that cover anything, with their clips.</summary>
    public List<(Corner, Corner, Corner, Corner, Area)> Rectangles { get; } = [];

    public List<View> Views { get; } = [];

    public Figure[] Figures { get; private set; } = [];

    public Vector4[] Poses { get; private set; } = [];

    public Vector2 WindowPixels => new(540, 960);

    public float Dpi => 96;

    public string Clipboard { get; set; } = "";

    /// <summary>Off, it keeps nothing, to measure what the others cost.</summary>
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
        Rectangles.Clear();
        foreach (var command in frame.Commands.Items)
        {
            if (command.Step != DrawStep.View)
            {
                Commands.Add(command);
                KeepRectangles(command);
            }
        }

        Views.Clear();
        Views.AddRange(frame.Views.Items);
        Figures = frame.Figures.Items.ToArray();
        Poses = frame.Poses.Items.ToArray();
    }

    public int Play(Sound sound, float volume, bool loops) => 0;

    public void SetVolume(int voice, float volume) { }

    public void Stop(int voice) { }

    private void KeepRectangles(in DrawCommand command)
    {
        var corners = command.Corners == null ? [] : command.Corners.Items.Slice(command.First, command.Count);
        for (int i = 0; i < corners.Length; i += 4)
        {
            if (corners[i].Position != corners[i + 2].Position)
            {
                Rectangles.Add((corners[i], corners[i + 1], corners[i + 2], corners[i + 3], command.Clip));
            }
        }
    }
}
