using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Per-instance data of a model, laid out for the instance buffer.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct ModelInstance
{
    /// <summary>The first three columns of the world matrix: their dot products with a local point give its world position.</summary>
    public Vector4 WorldColumnX, WorldColumnY, WorldColumnZ;

    /// <summary>
    /// The size to add to the model. Each vertex moves outwards by half of it, towards its own side
    /// (see <see cref="ModelVertex"/>), so that the ends keep their shape.
    /// </summary>
    public Vector3 Stretch;

    /// <summary>For models with a <see cref="Model.Texture"/>: UV scale in XY, UV offset in ZW.</summary>
    public Vector4 TilingAndOffset;

    /// <summary>A colour blended over the instance (see <see cref="Color.Packed"/>): white for a hit flash, blue for frost.</summary>
    public uint Overlay;

    /// <summary>Multiplies the model's colours. Packed with premultiplied alpha.</summary>
    public uint Tint;

    /// <summary>Index of the instance's first row in <see cref="Frame.Poses"/>, which holds three rows per bone.</summary>
    public int PoseOffset;
}
