using System.Numerics;

namespace Engine;

/// <summary>A mesh with the clips it can move in, shared by all its figures. A device keeps its own copy of one that it has seen.</summary>
public sealed partial class Model(string name, ModelVertex[] vertices, ushort[] indices, int boneCount, Vector4[] poses, IReadOnlyList<Clip> clips)
{
    /// <summary>The pose of a thing that never changes its shape.</summary>
    public static readonly Vector4[] Rigid = [Vector4.UnitX, Vector4.UnitY, Vector4.UnitZ];

    public string Name { get; } = name;

    public ModelVertex[] Vertices { get; } = vertices;

    /// <summary>Three for each triangle, counter-clockwise for those who see it.</summary>
    public ushort[] Indices { get; } = indices;

    public int BoneCount { get; } = boneCount;

    /// <summary>For each moment of each clip, three rows of a matrix for every bone.</summary>
    public Vector4[] Poses { get; } = poses;

    public IReadOnlyList<Clip> Clips { get; } = clips;
}
