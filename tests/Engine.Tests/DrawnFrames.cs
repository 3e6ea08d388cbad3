using System.Numerics;
using Engine;

namespace Engine.Tests;

/// <summary>A device that notes what it is given to draw.</summary>
internal sealed class DrawnFrames : IDevice
{
    /// <summary>Every rectangle of the last frame that covers anything, with its clip.</summary>
    public List<(Corner, Corner, Corner, Corner, Area)> Rectangles { get; } = [];

    public List<DrawCommand> Commands { get; } = [];

    /// <summary>Off, it only counts frames, to measure what the others cost.</summary>
    public bool Notes { get; set; } = true;

    public Vector2 WindowPixels { get; set; } = new(540, 960);

    public float Dpi => 96;

    public string Clipboard { get; set; } = "";

    public void Open(Uri address) { }

    public void Rumble(float strength, float seconds) { }

    public void Draw(Frame frame)
    {
        if (!Notes)
        {
            return;
        }

        Rectangles.Clear();
        Commands.Clear();
        foreach (var command in frame.Commands.Items)
        {
            if (command.Step != DrawStep.Rectangles)
            {
                continue;
            }

            Commands.Add(command);
            var corners = command.Corners!.Items.Slice(command.First, command.Count);
            for (int i = 0; i < corners.Length; i += 4)
            {
                if (corners[i].Position != corners[i + 2].Position)
                {
                    Rectangles.Add((corners[i], corners[i + 1], corners[i + 2], corners[i + 3], command.Clip));
                }
            }
        }
    }

    public int Play(Sound sound, float volume, bool loops) => 0;

    public void SetVolume(int voice, float volume) { }

    public void Stop(int voice) { }
}
