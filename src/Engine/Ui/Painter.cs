namespace Engine;

/// <summary>Takes the rectangles of one element.</summary>
public abstract class Painter
{
    /// <summary>Room for some rectangles of one picture: four corners each, from the bottom left round by the top left. To be written at once.</summary>
    public abstract Span<Corner> Add(Picture picture, int rectangles);
}
