using System.Numerics;

namespace Engine;

/// <summary>A mesh and its animation clips, shared by all instances. The device uploads it on first use.</summary>
public sealed class Model
{
    internal const int MaxBones = 64;

    private readonly Lazy<DetailLevels> _detailLevels;

    static Model() => AssetStore.Register("models", ".glb", ModelReader.Read);

    public Model(string name, ModelVertex[] vertices, ushort[] indices)
    {
        (Name, Vertices, Indices) = (name, vertices, indices);
        _detailLevels = new(() => new DetailLevels(this, LodPath));
        Bounds = Measure(vertices);
    }

    public string Name { get; }

    public ModelVertex[] Vertices { get; }

    /// <summary>Three per triangle; front faces are counter-clockwise.</summary>
    public ushort[] Indices { get; }

    /// <summary>A repeating texture. Null for most models, which use vertex colours only.</summary>
    public Texture? Texture { get; init; }

    /// <summary>In the rest pose.</summary>
    public BoundingBox Bounds { get; }

    public int BoneCount => Math.Max(1, Bones.Length);

    public string[] Bones { get; init; } = [];

    public IReadOnlyList<AnimationClip> Clips { get; init; } = [];

    /// <summary>The file of the simplified meshes; see <see cref="Engine.LodFile"/>.</summary>
    internal string? LodPath { get; init; }

    /// <summary>All detail levels of this model, or none. The device uploads them together, so that coming closer allocates nothing.</summary>
    public Model[] Variants { get; internal set; } = [];

    /// <summary>Read on first use, by any thread; a headless game never needs them.</summary>
    internal DetailLevels DetailLevels => _detailLevels.Value;

    /// <summary>Joint positions in the rest pose.</summary>
    internal Vector3[] Joints { get; init; } = [];

    /// <summary>The bones that layer 1 animates: the chest and its descendants.</summary>
    internal int[] UpperBody { get; init; } = [];

    /// <summary>The parent bone of the chest. If -1, layer 1 animates the whole body.</summary>
    internal int Waist { get; init; } = -1;

    /// <exception cref="KeyNotFoundException">The model has no such clip.</exception>
    public AnimationClip this[string clip] => Find(clip) ?? throw new KeyNotFoundException($"Model '{Name}' has no clip '{clip}'.");

    /// <summary>Returns the named clip, or null.</summary>
    public AnimationClip? Find(string clip)
    {
        for (int i = 0; i < Clips.Count; i++) // foreach would allocate an enumerator
        {
            if (Clips[i].Name == clip)
            {
                return Clips[i];
            }
        }

        return null;
    }

    private static BoundingBox Measure(ModelVertex[] vertices)
    {
        var min = vertices.Length == 0 ? default : vertices[0].Position;
        var max = min;
        foreach (ref readonly var vertex in vertices.AsSpan())
        {
            (min, max) = (Vector3.Min(min, vertex.Position), Vector3.Max(max, vertex.Position));
        }

        return new(min, max);
    }
}
