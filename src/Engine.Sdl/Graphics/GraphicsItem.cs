namespace Engine;

/// <summary>Something on the graphics card. It goes when nobody refers to it any more, as all things of the game do.</summary>
internal abstract class GraphicsItem(GraphicsCard card)
{
    ~GraphicsItem() => card.Forget(this); // this runs on a thread where OpenGL doesn't

    /// <summary>Called on the drawing thread, once.</summary>
    public abstract void Delete();
}
