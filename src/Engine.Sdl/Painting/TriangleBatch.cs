using System.Numerics;

namespace Engine;

/// <summary>Some instances of one model, transformed by one thread into a range of the vertex and index buffers.</summary>
internal struct TriangleBatch
{
    public Model Model;
    public int View, FirstInstance, InstanceCount, FirstVertex, FirstIndex;

    /// <summary>In pixels.</summary>
    public Vector2 ViewSize;

    /// <summary>The indices of the triangles that are worth drawing.</summary>
    public int IndexCount;
}
