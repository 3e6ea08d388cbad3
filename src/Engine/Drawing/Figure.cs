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
    /// How much longer it is than the model (x, y, z): each corner is moved by half of it to the side that it lies on
    /// (see <see cref="ModelVertex"/>), so that the ends keep their shape. W is the filled share of the surface, from 0 to 1.
    /// </summary>
    public Vector4 StretchAndFill;

    /// <summary>For models with a <see cref="Model.Picture"/>: its place is the surface's times xy, plus zw.</summary>
    public Vector4 TilingAndOffset;

    /// <summary>A translucent colour over the figure (see <see cref="Color.Packed"/>): white for a hit, blue for frost.</summary>
    public uint Cover;

    /// <summary>What its own colours are multiplied with; packed like the others, so red, green and blue hold its alpha already.</summary>
    public uint Tint;

    /// <summary>The same as <see cref="Cover"/>, for the part of the surface that is not filled: where Surface.X lies above the share.</summary>
    public uint Empty;

    /// <summary>Its first row in <see cref="Frame.Poses"/>: three for each bone of the model.</summary>
    public int Pose;
}
