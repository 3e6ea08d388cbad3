using System.Numerics;

namespace Engine;

/// <summary>All that one frame shows, as one list of plain structs in the order of drawing.</summary>
public sealed class Frame
{
    public readonly Batch<View> Views = new();
    public readonly Batch<DrawCommand> Commands = new();
    public readonly Batch<Figure> Figures = new();

    /// <summary>
    /// Where the bones of the figures are: three rows of a matrix for each, relative to the model at rest.
    /// Movements are blended here, so that a device reads just one pose for each figure.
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
