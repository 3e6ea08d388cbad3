namespace Engine;

/// <summary>All that one frame shows, as one list of plain structs in the order of drawing.</summary>
public sealed class Frame
{
    public readonly Batch<View> Views = new();
    public readonly Batch<DrawCommand> Commands = new();
    public readonly Batch<Figure> Figures = new();

    public void Clear()
    {
        Views.Clear();
        Commands.Clear();
        Figures.Clear();
    }
}
