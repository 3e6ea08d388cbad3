using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>A device that makes the host build every frame but displays nothing.</summary>
internal sealed class NullDevice(float width = 540, float height = 960, float dpi = 96) : SilentDevice
{
    public override Vector2 WindowSize => new(width, height);

    public override float Dpi => dpi;

    public override void Draw(Frame frame)
    {
    }
}
