using System.Numerics;

namespace Engine;

/// <summary>A triangle in front of the camera. It fills a cache line.</summary>
internal struct ScreenTriangle
{
    /// <summary>The corners, counter-clockwise: position in pixels, whose centres are whole numbers; depth from 0 to 1; 1 / distance.</summary>
    public Vector4 A, B, C;

    /// <summary>See <see cref="Color.Packed"/>.</summary>
    public uint ColorA, ColorB, ColorC;

    public TileRange Tiles;
}
