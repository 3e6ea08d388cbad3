namespace Engine;

/// <summary>Rectangles of one picture in the world. Those of all cameras lie one after the other.</summary>
internal sealed class WorldSheet(Picture picture, bool adds, int order)
{
    private int flushed;

    public Picture Picture { get; } = picture;

    public bool Adds { get; } = adds;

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
