using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Removes triangles by moving vertices onto a neighbour. A move is judged by its distance from the planes of all original triangles
/// that met at the vertex, and from the borders between their colours.
/// </summary>
/// <remarks>Runs while the game starts, too early for tiered compilation.</remarks>
internal sealed class MeshSimplifier
{
    private const uint BoneIndexMask = 0xFFFF;

    /// <summary>Vertices at one point are merged if their colours differ only in the lower bits.</summary>
    private const uint ColorMask = 0xFFF0F0F0;

    /// <summary>The least cosine between a triangle's normal before and after a move. Less would fold the surface.</summary>
    private const float MinCosine = 0.3f;

    /// <summary>The allowed error grows from pass to pass, so that the least visible moves come first.</summary>
    private static readonly float[] _passes = [0.7f, 1, 1];

    private readonly ModelVertex[] _vertices;

    /// <summary>Maps vertices to points. Vertices at one place that follow the same bones are one point, named after the first of them.</summary>
    private readonly int[] _pointOf;

    /// <summary>For each point, the planes of the triangles that met there, as a quadric error metric: the sum of their outer products, weighted by area.</summary>
    private readonly Matrix4x4[] _surfaces;

    /// <summary>The same for planes that stand upright on edges between two colours, weighted by length and contrast.</summary>
    private readonly Matrix4x4[] _borders;

    /// <summary>The triangles around each point: a range of <see cref="_triangles"/>, which holds the first index of each.</summary>
    private readonly int[] _firstTriangle;

    private readonly int[] _triangles;
    private readonly bool[] _hasMoved;
    private ushort[] _indices;

    public MeshSimplifier(Model model)
    {
        (_vertices, _indices) = (model.Vertices, model.Indices.AsSpan().ToArray());
        (_surfaces, _borders) = (new Matrix4x4[_vertices.Length], new Matrix4x4[_vertices.Length]);
        (_hasMoved, _firstTriangle, _triangles) = (new bool[_vertices.Length], new int[_vertices.Length + 1], new int[_indices.Length]);
        _pointOf = FindPoints();
        FindTriangles();
        for (int i = 0; i < _indices.Length; i++)
        {
            AddPlanes(i);
        }
    }

    public int IndexCount => _indices.Length;

    /// <summary>Simplifies the result of the previous call further.</summary>
    /// <param name="maxError">How far the surface and its colours may move, in the model's own units.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Simplify(float maxError)
    {
        foreach (float pass in _passes)
        {
            FindTriangles();
            Array.Clear(_hasMoved);
            for (int i = 0; i < _indices.Length; i++)
            {
                int from = PointAt(i), to = PointAt(Next(i));
                if (!_hasMoved[from] && !_hasMoved[to] && CanMove(from, to, maxError * pass))
                {
                    _hasMoved[from] = _hasMoved[to] = true; // the lists of triangles are now out of date
                    Move(from, to);
                }
            }

            RemoveCollapsedTriangles();
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Model Build(Model original)
    {
        var vertices = new ModelVertex[_vertices.Length];
        int[] latest = new int[_vertices.Length], previous = new int[_vertices.Length]; // the new vertices of each point, plus 1
        ushort[] indices = new ushort[_indices.Length];
        int count = 0;
        for (int i = 0; i < indices.Length; i++)
        {
            var vertex = _vertices[_indices[i]];
            int number = latest[PointAt(i)];
            while (number > 0 && ((vertices[number - 1].Color ^ vertex.Color) & ColorMask) != 0)
            {
                number = previous[number - 1];
            }

            if (number == 0)
            {
                vertices[count] = vertex;
                previous[count] = latest[PointAt(i)];
                number = latest[PointAt(i)] = ++count;
            }

            indices[i] = (ushort)(number - 1);
        }

        return new Model(original.Name, vertices[..count], indices) { Bones = original.Bones };
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private int[] FindPoints()
    {
        int[] pointOf = new int[_vertices.Length], latest = new int[_vertices.Length], previous = new int[_vertices.Length]; // a hash table, plus 1
        for (int i = 0; i < pointOf.Length; i++)
        {
            ref int bucket = ref latest[(uint)_vertices[i].Position.GetHashCode() % latest.Length];
            int other = bucket;
            while (other > 0 && (_vertices[other - 1].Position != _vertices[i].Position || !FollowSameBones(other - 1, i)))
            {
                other = previous[other - 1];
            }

            pointOf[i] = other > 0 ? other - 1 : i;
            if (other == 0)
            {
                (previous[i], bucket) = (bucket, i + 1);
            }
        }

        return pointOf;
    }

    /// <summary>Adds the planes of a triangle's corner, and of the edge that starts there.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void AddPlanes(int corner)
    {
        int from = PointAt(corner), to = PointAt(Next(corner));
        var edge = PositionOf(to) - PositionOf(from);
        var normal = Vector3.Cross(edge, PositionOf(PointAt(Next(Next(corner)))) - PositionOf(from));
        float area = normal.Length();
        if (area <= 0)
        {
            return;
        }

        normal /= area;
        _surfaces[from] += PlaneThrough(PositionOf(from), normal, area);
        float contrast = ContrastAcross(corner);
        if (contrast > 0)
        {
            var border = PlaneThrough(PositionOf(from), Vector3.Normalize(Vector3.Cross(edge, normal)), edge.LengthSquared() * contrast);
            _borders[from] += border;
            _borders[to] += border;
        }
    }

    /// <summary>How much the colour changes at the edge that starts at this corner; 1 if the surface ends there.</summary>
    private float ContrastAcross(int corner)
    {
        int from = PointAt(corner), to = PointAt(Next(corner));
        foreach (int triangle in TrianglesAround(to))
        {
            int other = CornerAt(triangle, to);
            if (PointAt(Next(other)) == from)
            {
                return MathF.Max(ContrastBetween(_indices[corner], _indices[Next(other)]), ContrastBetween(_indices[Next(corner)], _indices[other]));
            }
        }

        return 1;
    }

    /// <summary>Fills <see cref="_firstTriangle"/> and <see cref="_triangles"/>.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void FindTriangles()
    {
        Array.Clear(_firstTriangle);
        for (int i = 0; i < _indices.Length; i++)
        {
            _firstTriangle[PointAt(i)]++;
        }

        for (int point = 0, end = 0; point < _firstTriangle.Length; point++)
        {
            end += _firstTriangle[point];
            _firstTriangle[point] = end;
        }

        for (int i = 0; i < _indices.Length; i++)
        {
            _triangles[--_firstTriangle[PointAt(i)]] = i - i % 3;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private bool CanMove(int from, int to, float maxError)
    {
        var target = PositionOf(to);
        if (!FollowSameBones(from, to) || ErrorAt(_surfaces[from], target) > maxError * maxError || ErrorAt(_borders[from], target) > maxError * maxError)
        {
            return false;
        }

        float maxContrast = maxError / Vector3.Distance(PositionOf(from), target);
        foreach (int triangle in TrianglesAround(from))
        {
            int corner = CornerAt(triangle, from);
            if (CornerAt(triangle, to) >= 0)
            {
                continue; // the triangle collapses
            }

            Vector3 a = PositionOf(PointAt(Next(corner))), b = PositionOf(PointAt(Next(Next(corner))));
            Vector3 before = Vector3.Cross(a - PositionOf(from), b - PositionOf(from)), after = Vector3.Cross(a - target, b - target);
            if (Vector3.Dot(before, after) < MinCosine * before.Length() * after.Length() ||
                ContrastBetween(_indices[corner], MostSimilarVertex(to, _indices[corner])) > maxContrast)
            {
                return false;
            }
        }

        return true;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Move(int from, int to)
    {
        foreach (int triangle in TrianglesAround(from))
        {
            int corner = CornerAt(triangle, from);
            _indices[corner] = MostSimilarVertex(to, _indices[corner]);
        }

        _surfaces[to] += _surfaces[from];
        _borders[to] += _borders[from];
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void RemoveCollapsedTriangles()
    {
        int count = 0;
        for (int i = 0; i < _indices.Length; i += 3)
        {
            int a = PointAt(i), b = PointAt(i + 1), c = PointAt(i + 2);
            if (a != b && b != c && a != c)
            {
                _indices.AsSpan(i, 3).CopyTo(_indices.AsSpan(count));
                count += 3;
            }
        }

        Array.Resize(ref _indices, count);
    }

    /// <summary>The vertex at a point whose colour is closest to that of another vertex.</summary>
    private ushort MostSimilarVertex(int point, ushort vertex)
    {
        var (best, least) = (vertex, float.MaxValue);
        foreach (int triangle in TrianglesAround(point))
        {
            int corner = CornerAt(triangle, point);
            if (corner >= 0 && ContrastBetween(_indices[corner], vertex) is var contrast && contrast < least)
            {
                (best, least) = (_indices[corner], contrast);
            }
        }

        return best;
    }

    private ReadOnlySpan<int> TrianglesAround(int point) =>
        new(_triangles, _firstTriangle[point], _firstTriangle[point + 1] - _firstTriangle[point]);

    /// <returns>The index of the triangle's corner at the point, or -1.</returns>
    private int CornerAt(int triangle, int point) =>
        PointAt(triangle) == point ? triangle : PointAt(triangle + 1) == point ? triangle + 1 : PointAt(triangle + 2) == point ? triangle + 2 : -1;

    private static int Next(int corner) => corner % 3 == 2 ? corner - 2 : corner + 1;

    private int PointAt(int corner) => _pointOf[_indices[corner]];

    private Vector3 PositionOf(int point) => _vertices[point].Position;

    private bool FollowSameBones(int a, int b) => ((_vertices[a].Bones ^ _vertices[b].Bones) & BoneIndexMask) == 0;

    /// <summary>From 0 to 1.</summary>
    private float ContrastBetween(ushort a, ushort b)
    {
        uint first = _vertices[a].Color, second = _vertices[b].Color;
        int red = (int)(first & 0xFF) - (int)(second & 0xFF), green = (int)(first >> 8 & 0xFF) - (int)(second >> 8 & 0xFF);
        int blue = (int)(first >> 16 & 0xFF) - (int)(second >> 16 & 0xFF);
        return Math.Max(Math.Abs(red), Math.Max(Math.Abs(green), Math.Abs(blue))) / 255f;
    }

    private static Matrix4x4 PlaneThrough(Vector3 point, Vector3 normal, float weight)
    {
        var plane = new Vector4(normal, -Vector3.Dot(normal, point));
        Vector4 x = plane * plane.X * weight, y = plane * plane.Y * weight, z = plane * plane.Z * weight, w = plane * plane.W * weight;
        return new(x.X, x.Y, x.Z, x.W, y.X, y.Y, y.Z, y.W, z.X, z.Y, z.Z, z.W, w.X, w.Y, w.Z, w.W);
    }

    /// <summary>The mean squared distance of a position from the planes.</summary>
    private static float ErrorAt(in Matrix4x4 planes, Vector3 position)
    {
        var point = new Vector4(position, 1);
        float weight = planes.M11 + planes.M22 + planes.M33; // normals have a length of 1
        return weight > 0 ? Vector4.Dot(Vector4.Transform(point, planes), point) / weight : 0;
    }
}
