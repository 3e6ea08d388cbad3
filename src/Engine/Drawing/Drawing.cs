namespace Engine;

/// <summary>Collects what the cameras and the screen show into one frame, and hands it to the device.</summary>
internal sealed class Drawing(Host host)
{
    private readonly Frame frame = new();

    public void Draw()
    {
        frame.Clear();
        host.Device?.Draw(frame);
    }
}
