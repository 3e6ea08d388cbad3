namespace Engine;

/// <summary>World-space quads that share a texture, blend mode and order. Each camera's quads follow the previous camera's.</summary>
internal sealed class WorldSheet(Picture texture, bool additive, int order)
{
    private int flushed;

    public Picture Picture { get; } = texture;

    public bool Adds { get; } = additive;

    public int Order { get; } = order;

    public Corners Corners { get; } = new();

    public void Clear()
    {
        flushed = 0;
        if (Corners.Count > 0)
        {
            Corners.Clear();
        }
    }

    public void Flush(Frame frame)
    {
        if (Corners.Count == flushed)
        {
            return;
        }

        frame.Commands.Add() = new()
        {
            Step = DrawStep.Rectangles,
            Picture = Picture,
            Corners = Corners,
            Adds = Adds,
            First = flushed,
            Count = Corners.Count - flushed,
            Clip = Area.Everything,
        };
        flushed = Corners.Count;
    }
}
