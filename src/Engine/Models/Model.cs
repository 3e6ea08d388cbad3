using System.Numerics;

namespace Engine;

/// <summary>A mesh with the clips it can move in, shared by all its figures. A device keeps its own copy of one that it has seen.</summary>
public sealed class Model
{
    internal const int MostBones = 64;

    static Model() => AssetStore.Register("models", ".glb", ModelReader.Read);

    public Model(string name, ModelVertex[] vertices, ushort[] indices)
    {
        (Name, Vertices, Indices) = (name, vertices, indices);
        Bounds = vertices.Length == 0 ? default : new(
            vertices.Aggregate(vertices[0].Position, (low, corner) => Vector3.Min(low, corner.Position)),
            vertices.Aggregate(vertices[0].Position, (high, corner) => Vector3.Max(high, corner.Position)));
    }

    public string Name { get; }

    public ModelVertex[] Vertices { get; }

    /// <summary>Three for each triangle, counter-clockwise for those who see it.</summary>
    public ushort[] Indices { get; }

    /// <summary>What its surface shows where colours for each corner are not enough: it repeats. Null for most.</summary>
    public Picture? Picture { get; init; }

    /// <summary>The space it takes at rest.</summary>
    public Box Bounds { get; }

    public int BoneCount => Math.Max(1, Bones.Count);

    public IReadOnlyList<string> Bones { get; init; } = [];

    public IReadOnlyList<Clip> Clips { get; init; } = [];

    /// <summary>Where each bone begins, at rest.</summary>
    internal Vector3[] Joints { get; init; } = [];

    /// <summary>The bones that clips of layer 1 move: the chest and all that hangs on it.</summary>
    internal int[] UpperBody { get; init; } = [];

    /// <summary>The bone that they hang on. -1: those clips move the whole body.</summary>
    internal int Waist { get; init; } = -1;

    /// <summary>A clip by its name.</summary>
    /// <exception cref="KeyNotFoundException">There is none; the message names model and clip.</exception>
    public Clip this[string clip] => Find(clip) ?? throw new KeyNotFoundException($"Model '{Name}' has no clip '{clip}'.");

    /// <summary>A clip by its name, or null.</summary>
    public Clip? Find(string clip)
    {
        foreach (var candidate in Clips)
        {
            if (candidate.Name == clip)
            {
                return candidate;
            }
        }

        return null;
    }
}
