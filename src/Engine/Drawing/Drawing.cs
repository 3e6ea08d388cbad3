namespace Engine;

/// <summary>Collects what the cameras and the screen show into one frame, and hands it to the device.</summary>
internal sealed class Drawing(Host host)
{
    private readonly Frame frame = new();

    public void Draw()
    {
        if (host.Device == null)
        {
            return;
        }

        frame.Clear();
        host.Screen.Draw(frame);
        host.Device.Draw(frame);
    }
}
