using System.Runtime.CompilerServices;
using Engine;

namespace Game;

public static class MeshUtils
{
    /// <summary>What a model's corners and triangles take, in bytes.</summary>
    public static long CalculateMeshSize(this Model mesh) =>
        (long)mesh.Vertices.Length * Unsafe.SizeOf<ModelVertex>() + (long)mesh.Indices.Length * sizeof(ushort);
}
