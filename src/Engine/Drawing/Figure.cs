using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One copy of a model in the world.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Figure
{
    /// <summary>The first three columns of its place in the world: a point's dot products with them give where it stands.</summary>
    public Vector4 Right, Up, Forward;

    /// <summary>
    /// Poses of the model, as rows: of the whole body, of the arms (or -1: the same), the pose that it fades away from,
    /// and that one's share from 0 to 1.
    /// </summary>
    public Vector4 Poses;

    /// <summary>How often the surface repeats, and by how much it is moved, sideways and along.</summary>
    public Vector4 TilingAndOffset;

    /// <summary>How much longer it is than the model, between its two ends, and the share of it that is filled with its second colour.</summary>
    public Vector4 StretchAndFill;

    /// <summary>A translucent colour over the figure (see <see cref="Color.Packed"/>): white for a hit, blue for frost.</summary>
    public uint Cover;

    /// <summary>What its own colours are multiplied with. Alpha below 255 makes it translucent.</summary>
    public uint Tint;
}
