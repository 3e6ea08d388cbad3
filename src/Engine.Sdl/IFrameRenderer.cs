namespace Engine;

/// <summary>Draws the engine's frames in a window: with a graphics card, or without one.</summary>
internal interface IFrameRenderer
{
    void Draw(Frame frame, Window window);
}
