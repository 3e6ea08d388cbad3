using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Builds a coarser mesh by vertex clustering: the vertices in one cell of a grid move to their mean, and triangles that collapse are dropped.
/// No vertex moves further than a cell, and each keeps its own colour, so flat shading and colour borders survive.
/// </summary>
internal static class MeshSimplifier
{
    private const uint BoneIndexMask = 0xFFFF;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // runs while loading, too early for tiered compilation
    public static (ModelVertex[] Vertices, ushort[] Indices) Simplify(Model model, float cellSize)
    {
        var (clusterOf, clusters) = FindClusters(model, cellSize);
        var numbers = new Dictionary<(int Cluster, uint Color), ushort>();
        var vertices = new List<ModelVertex>();
        var indices = new List<ushort>();
        for (int i = 0; i < model.Indices.Length; i += 3)
        {
            var corners = model.Indices.AsSpan(i, 3);
            int a = clusterOf[corners[0]], b = clusterOf[corners[1]], c = clusterOf[corners[2]];
            if (a == b || b == c || a == c)
            {
                continue;
            }

            foreach (ushort corner in corners)
            {
                var (vertex, cluster) = (model.Vertices[corner], clusters[clusterOf[corner]]);
                var key = (clusterOf[corner], vertex.Color);
                if (numbers.TryAdd(key, (ushort)vertices.Count))
                {
                    vertices.Add(vertex with { Position = cluster.Sum / cluster.Count, Bones = cluster.Bones });
                }

                indices.Add(numbers[key]);
            }
        }

        return ([.. vertices], [.. indices]);
    }

    /// <summary>Vertices of different bones never share a cluster, because animation moves them apart.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static (int[] ClusterOf, List<Cluster> Clusters) FindClusters(Model model, float cellSize)
    {
        var numbers = new Dictionary<(int X, int Y, int Z, uint Bones), int>();
        var clusters = new List<Cluster>();
        int[] clusterOf = new int[model.Vertices.Length];
        for (int i = 0; i < clusterOf.Length; i++)
        {
            var vertex = model.Vertices[i];
            var cell = Vector3.Round((vertex.Position - model.Bounds.Center) / cellSize); // centred, so that symmetric models stay symmetric
            var key = ((int)cell.X, (int)cell.Y, (int)cell.Z, vertex.Bones & BoneIndexMask);
            if (numbers.TryAdd(key, clusters.Count))
            {
                clusters.Add(new Cluster(Vector3.Zero, 0, vertex.Bones));
            }

            clusterOf[i] = numbers[key];
            ref var cluster = ref CollectionsMarshal.AsSpan(clusters)[clusterOf[i]];
            cluster = cluster with { Sum = cluster.Sum + vertex.Position, Count = cluster.Count + 1 };
        }

        return (clusterOf, clusters);
    }

    private readonly record struct Cluster(Vector3 Sum, int Count, uint Bones);
}
