/*
 * Keeps a triangle mesh in flat arrays, together with the triangles around each point, so that
 * edges can be collapsed, tried out and undone. The constructor merges vertices of equal position
 * and bones into points, then drops triangles that this made degenerate. Remove and Collapse keep
 * the corners, the lists and the count in step. PreviewCollapse and Hide touch the corners alone,
 * so the caller must put the old corners back before it makes a lasting change. Triangle numbers
 * stay valid throughout, because a removed triangle keeps its three slots.
 */
using System.Numerics;
using Engine;

namespace LodBaker;

/// <summary>A mesh that is being simplified. The corners of a triangle share points, but each has a colour of its own.</summary>
internal sealed class EditableMesh
{
    private const int Removed = -1;

    /// <summary>
    /// By point. A triangle with corners 5, 5 and 7 is listed twice at 5 during construction;
    /// Remove visits each corner and so takes out both entries.
    /// </summary>
    private readonly List<int>[] _trianglesAround;

    public EditableMesh(Model model)
    {
        var points = new Dictionary<(Vector3, uint), int>();
        var numbers = Array.ConvertAll(model.Vertices, vertex => GetOrAddIndex(points, (vertex.Position, vertex.Bones)));
        Points = new ModelVertex[points.Count];
        for (int i = 0; i < numbers.Length; i++)
        {
            Points[numbers[i]] = model.Vertices[i];
        }

        Corners = Array.ConvertAll(model.Indices, index => new Corner(numbers[index], ToVector(model.Vertices[index].Color)));
        _trianglesAround = [.. points.Select(static _ => new List<int>())];
        for (int corner = 0; corner < Corners.Length; corner++)
        {
            _trianglesAround[Corners[corner].Point].Add(corner / 3);
        }

        TriangleCount = Corners.Length / 3;
        // The bound comes from the array, because Remove lowers TriangleCount during the loop.
        for (int triangle = 0; triangle < Corners.Length / 3; triangle++)
        {
            if (IsDegenerate(triangle))
            {
                Remove(triangle);
            }
        }
    }

    private EditableMesh(EditableMesh other)
    {
        (Points, Corners, TriangleCount) = ([.. other.Points], [.. other.Corners], other.TriangleCount);
        // The lists are copied too; otherwise a collapse in one mesh would corrupt the other.
        _trianglesAround = Array.ConvertAll(other._trianglesAround, static list => new List<int>(list));
    }

    /// <summary>Positions and the bones that they follow. Colours count only in <see cref="Corners"/>.</summary>
    public ModelVertex[] Points { get; }

    /// <summary>Three per triangle.</summary>
    public Corner[] Corners { get; }

    public int TriangleCount { get; private set; }

    public EditableMesh Copy() => new(this);

    /// <summary>
    /// The live list, not a copy: Remove and Collapse change it, so copy it before doing either in
    /// a loop over it.
    /// </summary>
    public List<int> TrianglesAround(int point) => _trianglesAround[point];

    /// <summary>
    /// One corner is enough to check, since all three are marked together.
    /// </summary>
    public bool Exists(int triangle) => Corners[triangle * 3].Point != Removed;

    public bool Has(int triangle, int point) =>
        Corners[triangle * 3].Point == point || Corners[triangle * 3 + 1].Point == point || Corners[triangle * 3 + 2].Point == point;

    /// <summary>
    /// The triangle must exist and not be hidden, because its corners' points are used to find the
    /// lists.
    /// </summary>
    public void Remove(int triangle)
    {
        foreach (ref var corner in Corners.AsSpan(triangle * 3, 3))
        {
            _trianglesAround[corner.Point].Remove(triangle);
            corner.Point = Removed;
        }

        TriangleCount--;
    }

    /// <summary>Collapses the edge between two points: the first one's triangles move to the second, and those that have both vanish.</summary>
    public void Collapse(int from, int to)
    {
        // Works on a copy, as Remove shortens this very list. When 4 collapses into 7, triangle
        // (4, 7, 9) vanishes and (4, 9, 12) becomes (7, 9, 12).
        foreach (int triangle in _trianglesAround[from].ToArray())
        {
            if (Has(triangle, to))
            {
                Remove(triangle);
                continue;
            }

            Replace(triangle, from, to);
            _trianglesAround[to].Add(triangle);
        }

        _trianglesAround[from].Clear();
    }

    /// <summary>Changes the corners only. <see cref="TrianglesAround"/> stays as it was.</summary>
    public void PreviewCollapse(int triangle, int from, int to)
    {
        if (Has(triangle, to))
        {
            Hide(triangle);
        }
        else
        {
            Replace(triangle, from, to);
        }
    }

    /// <summary>Changes the corners only. <see cref="TrianglesAround"/> stays as it was.</summary>
    public void Hide(int triangle)
    {
        foreach (ref var corner in Corners.AsSpan(triangle * 3, 3))
        {
            corner.Point = Removed;
        }
    }

    /// <summary>The mesh as the game draws it.</summary>
    public Model Build(string name)
    {
        var vertices = new Dictionary<ModelVertex, int>();
        // Relies on the keys being listed in the order they were added, so that the key at
        // position n is the vertex numbered n.
        ushort[] indices = [.. Corners.Where(static corner => corner.Point != Removed).Select(corner => (ushort)GetOrAddIndex(vertices, VertexAt(corner)))];
        return new(name, [.. vertices.Keys], indices);
    }

    private ModelVertex VertexAt(Corner corner)
    {
        var color = corner.Color / 255;
        // Corners at one point whose colours pack to the same value become equal here, and so
        // share a vertex.
        return Points[corner.Point] with { Color = new Color(color.X, color.Y, color.Z).Packed, TexCoord = default };
    }

    private void Replace(int triangle, int from, int to)
    {
        foreach (ref var corner in Corners.AsSpan(triangle * 3, 3))
        {
            corner.Point = corner.Point == from ? to : corner.Point;
        }
    }

    private bool IsDegenerate(int triangle)
    {
        var corners = Corners.AsSpan(triangle * 3, 3);
        return corners[0].Point == corners[1].Point || corners[1].Point == corners[2].Point || corners[2].Point == corners[0].Point;
    }

    private static int GetOrAddIndex<T>(Dictionary<T, int> numbers, T key)
        where T : notnull
    {
        if (!numbers.TryGetValue(key, out int number))
        {
            // The count is read before the entry is added, so numbers run 0, 1, 2 without gaps.
            numbers[key] = number = numbers.Count;
        }

        return number;
    }

    /// <summary>
    /// Shifts bind tighter than the mask: 0x00FF8040 gives 64, 128, 255. The top byte is ignored.
    /// </summary>
    private static Vector4 ToVector(uint color) => new(color & 255, color >> 8 & 255, color >> 16 & 255, 255);

    /// <param name="Color">From 0 to 255; the last component is 255.</param>
    internal record struct Corner(int Point, Vector4 Color);
}
