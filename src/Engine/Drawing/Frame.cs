using System.Numerics;

namespace Engine;

/// <summary>Everything needed to draw one frame, as plain structs in draw order.</summary>
public sealed class Frame
{
    public readonly Batch<View> Views = new();
    public readonly Batch<DrawCommand> Commands = new();
    public readonly Batch<Figure> Figures = new();

    /// <summary>
    /// Skinning matrices of all instances: three rows per bone, relative to the rest pose.
    /// Clips are already blended, so the device reads a single pose per instance.
    /// </summary>
    public readonly Batch<Vector4> Poses = new();

    public void Clear()
    {
        Views.Clear();
        Commands.Clear();
        Figures.Clear();
        Poses.Clear();
    }
}
