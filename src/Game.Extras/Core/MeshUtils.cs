using System.Runtime.CompilerServices;
using Engine;

namespace Game.Extras;

public static class MeshUtils
{
    /// <summary>Returns the size of the vertex and index data in bytes.</summary>
    public static long CalculateMeshSize(this Model mesh) =>
        (long)mesh.Vertices.Length * Unsafe.SizeOf<ModelVertex>() + (long)mesh.Indices.Length * sizeof(ushort);
}
