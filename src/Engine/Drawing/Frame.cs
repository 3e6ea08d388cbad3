using System.Numerics;

namespace Engine;

/// <summary>Everything needed to draw one frame, as plain structs in draw order.</summary>
public sealed class Frame
{
    public readonly StructList<RenderView> Views = new();
    public readonly StructList<DrawCommand> Commands = new();
    public readonly StructList<ModelInstance> Instances = new();

    /// <summary>
    /// Skinning matrices of all instances: three rows per bone, relative to the rest pose.
    /// Clips are already blended, so the device reads a single pose per instance.
    /// </summary>
    public readonly StructList<Vector4> Poses = new();

    /// <summary>The normalised part of the window that shows the game. The device fills the rest with a backdrop.</summary>
    public Rect GameViewport = Rect.Unit;

    public Color BackdropColor;

    public void Clear()
    {
        Views.Clear();
        Commands.Clear();
        Instances.Clear();
        Poses.Clear();
    }
}
