using System.Numerics;
using Engine;

namespace Vask;

/// <summary>A silent device that renders only the frames asked for, because software rendering costs far more than the game logic.</summary>
internal sealed class ScreenshotDevice(SdlDevice device) : SilentDevice
{
    private int _skippedFrames;

    /// <summary>Also draws one frame in so many; 0 for none.</summary>
    public int DrawInterval { get; set; }

    public override Vector2 WindowSize => device.WindowSize;

    public override float Dpi => device.Dpi;

    /// <summary>Steps one frame and saves it as a PNG file.</summary>
    public void Capture(Host host, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        device.SaveNextFrame = path;
        try
        {
            host.Step();
        }
        finally
        {
            device.SaveNextFrame = null;
        }
    }

    public override void Draw(Frame frame)
    {
        if (device.SaveNextFrame != null || (DrawInterval > 0 && ++_skippedFrames >= DrawInterval))
        {
            _skippedFrames = 0;
            device.Draw(frame);
        }
    }
}
