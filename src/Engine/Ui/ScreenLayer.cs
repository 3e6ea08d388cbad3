namespace Engine;

/// <summary>The canvases of a host: input goes to them first, and they are laid out before each frame is drawn.</summary>
internal sealed class ScreenLayer(Host host)
{
    public void DispatchInput() => _ = host;

    public void Layout() { }

    /// <summary>Add all canvases to the frame, over the world.</summary>
    public void Draw(Frame frame) { }
}
