using System.Numerics;

namespace Engine.Tests;

/// <summary>A device that records the last frame it was given.</summary>
internal sealed class RecordingDevice : SilentDevice
{
    /// <summary>All commands except view changes.</summary>
    public List<DrawCommand> Commands { get; } = [];

    /// <summary>The quads that are not degenerate, each with its clip rectangle.</summary>
    public List<(Vertex, Vertex, Vertex, Vertex, Rect)> Quads { get; } = [];

    public List<RenderView> Views { get; } = [];

    public ModelInstance[] Instances { get; private set; } = [];

    public Vector4[] Poses { get; private set; } = [];

    public override Vector2 WindowSize => new(540, 960);

    public override float Dpi => 96;

    /// <summary>Set to false in allocation tests, because recording allocates.</summary>
    public bool IsRecording { get; set; } = true;

    public override void Draw(Frame frame)
    {
        if (!IsRecording)
        {
            return;
        }

        Commands.Clear();
        Quads.Clear();
        foreach (var command in frame.Commands.Items)
        {
            if (command.Kind != DrawCommandKind.SetView)
            {
                Commands.Add(command);
                RecordQuads(command);
            }
        }

        Views.Clear();
        Views.AddRange(frame.Views.Items);
        Instances = frame.Instances.Items.ToArray();
        Poses = frame.Poses.Items.ToArray();
    }

    private void RecordQuads(in DrawCommand command)
    {
        var vertices = command.Vertices == null ? [] : command.Vertices.Items.Slice(command.First, command.Count);
        for (int i = 0; i < vertices.Length; i += 4)
        {
            if (vertices[i].Position != vertices[i + 2].Position)
            {
                Quads.Add((vertices[i], vertices[i + 1], vertices[i + 2], vertices[i + 3], command.ClipRect));
            }
        }
    }
}
