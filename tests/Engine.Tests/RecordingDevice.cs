using System.Numerics;

namespace Engine.Tests;

/// <summary>A device that records the last frame it was given.</summary>
internal sealed class RecordingDevice : IDevice
{
    /// <summary>All commands except view changes.</summary>
    public List<DrawCommand> Commands { get; } = [];

    /// <summary>The quads that are not degenerate, each with its clip rectangle.</summary>
    public List<(Corner, Corner, Corner, Corner, Area)> Rectangles { get; } = [];

    public List<View> Views { get; } = [];

    public Figure[] Figures { get; private set; } = [];

    public Vector4[] Poses { get; private set; } = [];

    public Vector2 WindowPixels => new(540, 960);

    public float Dpi => 96;

    public string Clipboard { get; set; } = "";

    /// <summary>Set to false in allocation tests, because recording allocates.</summary>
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
                RecordQuads(command);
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

    private void RecordQuads(in DrawCommand command)
    {
        var vertices = command.Corners == null ? [] : command.Corners.Items.Slice(command.First, command.Count);
        for (int i = 0; i < vertices.Length; i += 4)
        {
            if (vertices[i].Position != vertices[i + 2].Position)
            {
                Rectangles.Add((vertices[i], vertices[i + 1], vertices[i + 2], vertices[i + 3], command.Clip));
            }
        }
    }
}
