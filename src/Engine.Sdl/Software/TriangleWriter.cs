/*
 * Turns one model instance at a time into triangles on screen, or into textured pieces for a
 * QuadProjector. Begin sets up the screen scale, the bones, the stretched vertices and the fog;
 * WriteVertices then fills positions, corners and colours by vertex number, and the index loops
 * combine them into triangles. These arrays are shared by all steps and overwritten by the next
 * instance, so the order matters and one writer can't serve two threads at once.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Transforms and shades models like <see cref="ModelShader"/>, and leaves out the triangles that cannot cover a pixel.</summary>
internal sealed class TriangleWriter
{
    /// <summary>What one triangle of a model can become, if the near plane cuts it.</summary>
    public const int MaxPerTriangle = 2, MaxPerTextured = 2 * MaxPerTriangle;

    /// <summary>
    /// Reused for each instance; Write returns a view of it.
    /// </summary>
    private readonly StructList<ScreenTriangle> _triangles = new();

    /// <summary>From each bone's rest pose to clip space.</summary>
    private readonly Matrix4x4[] _bones = new Matrix4x4[byte.MaxValue + 1];

    /// <summary>The vertices of the current instance in clip space.</summary>
    private Vector4[] _positions = [];

    /// <summary>The same on screen, as in <see cref="ScreenTriangle"/>; not a number if in front of the near plane.</summary>
    private Vector4[] _corners = [];

    /// <summary>
    /// Packed colours after tint, overlay and fog, under the same numbers as the positions.
    /// </summary>
    private uint[] _colors = [];

    /// <summary>For stretched instances.</summary>
    private ModelVertex[] _stretched = [];

    /// <summary>
    /// Set by Begin and used by ToScreen.
    /// </summary>
    private Vector4 _scale, _offset;
    private Vector2 _lastPixel;
    /// <summary>
    /// Grows with each triangle that Add accepts.
    /// </summary>
    private TileRange _tiles;

    /// <summary>Converts an instance into triangles, which stay valid until the next call.</summary>
    public ReadOnlySpan<ScreenTriangle> Write(Frame frame, in DrawBatch batch, in ModelInstance instance, out TileRange tiles)
    {
        var model = frame.Commands[batch.Command].Model!;
        Begin(frame, batch, instance, out var vertices, out var fog);
        // Begins with an empty range whose first tile is the highest and last the lowest, so that
        // the first Include replaces both.
        _tiles = TileRange.None;
        _triangles.Clear();
        // One for each triangle of the model; those that the near plane splits can need more.
        _triangles.EnsureCapacity(model.Indices.Length / 3);
        WriteVertices(vertices, instance.Tint, instance.Overlay, fog);
        WriteTriangles(model.Indices);
        tiles = _tiles;
        return _triangles.Items;
    }

    /// <summary>The same for a model with a texture. What fog and overlay add to its colours is drawn on top, in the texture's shape.</summary>
    public void WriteTextured(Frame frame, in DrawBatch batch, in ModelInstance instance, ref QuadProjector target)
    {
        const uint AlphaMask = 0xFF000000;
        var model = frame.Commands[batch.Command].Model!;
        Begin(frame, batch, instance, out var vertices, out var fog);
        // First the texture's own share: without their colours, overlay and fog only darken it, by
        // as much as they cover.
        WriteVertices(vertices, instance.Tint, instance.Overlay & AlphaMask, fog with { Color = Vector4.UnitW });
        WriteTextured(model, instance.TilingAndOffset, batch.Kind == DrawCommandKind.OpaqueModels ? ScreenQuadFeatures.IsSolid : 0, ref target);
        // Then the share of overlay and fog: the tint keeps only its alpha, so the vertex colours
        // become black and just the added light remains. Together with the first layer this gives
        // the sum that Write puts into a single colour.
        WriteVertices(vertices, instance.Tint & AlphaMask, instance.Overlay, fog);
        WriteTextured(model, instance.TilingAndOffset, ScreenQuadFeatures.IsSilhouette | ScreenQuadFeatures.IsAdditive, ref target);
    }

    private void WriteTextured(Model model, Vector4 tilingAndOffset, ScreenQuadFeatures features, ref QuadProjector target)
    {
        var size = new Vector2(model.Texture!.Width, model.Texture.Height);
        Span<QuadCorner> corners = stackalloc QuadCorner[3];
        // One or two indices left over at the end are ignored.
        for (int i = 0; i + 2 < model.Indices.Length; i += 3)
        {
            for (int j = 0; j < 3; j++)
            {
                int vertex = model.Indices[i + j];
                // A coordinate of 0.25 with tiling 2 and offset 0.5 becomes 1, which the next line
                // turns into texel 64 if the texture is 64 wide.
                var texCoord = model.Vertices[vertex].TexCoord * new Vector2(tilingAndOffset.X, tilingAndOffset.Y) + new Vector2(tilingAndOffset.Z, tilingAndOffset.W);
                // Takes the position in clip space, not the corner on screen, which is not a
                // number in front of the near plane.
                corners[j] = new(_positions[vertex], texCoord * size, PackedColors.Unpack(_colors[vertex]));
            }

            target.Add(corners, features);
        }
    }

    private void Begin(Frame frame, in DrawBatch batch, in ModelInstance instance, out ReadOnlySpan<ModelVertex> vertices, out Fog fog)
    {
        ref readonly var command = ref frame.Commands[batch.Command];
        ref readonly var view = ref frame.Views[batch.View];
        // Has to come before Stretch, which takes its capacity from the positions.
        EnsureCapacity(command.Model!);
        // Maps -1 to 1 onto the picture, and depth onto 0 to 1. The half pixel taken off the
        // offset puts pixel centres on whole numbers: with a width of 640, -1 becomes -0.5 and 1
        // becomes 639.5.
        _scale = new(batch.Size / 2, 0.5f, 0);
        _offset = _scale - new Vector4(0.5f, 0.5f, 0, 0);
        _lastPixel = batch.Size - Vector2.One;
        FindBones(command.Model!, instance, frame.Poses.Items, view.ViewProjection);
        // Half the amount, because opposite sides move apart by it in both directions.
        vertices = Stretch(command.Model!.Vertices, instance.Stretch / 2);
        fog = command.IsBackdrop ? Fog.ByHeight(view, instance.WorldColumnY) : Fog.ByDistance(view);
    }

    private void EnsureCapacity(Model model)
    {
        if (_positions.Length < model.Vertices.Length)
        {
            // The three arrays grow together, so the length of one stands for all. 300 vertices
            // get room for 512, which saves allocations when a slightly larger model follows.
            int capacity = (int)BitOperations.RoundUpToPowerOf2((uint)model.Vertices.Length);
            (_positions, _corners, _colors) = (new Vector4[capacity], new Vector4[capacity], new uint[capacity]);
        }
    }

    private void FindBones(Model model, in ModelInstance instance, ReadOnlySpan<Vector4> poses, in Matrix4x4 viewProjection)
    {
        var toClip = ToMatrix(instance.WorldColumnX, instance.WorldColumnY, instance.WorldColumnZ) * viewProjection;
        // Vertices of a model without bones use matrix 0. If there are bones, the loop replaces
        // it.
        _bones[0] = toClip;
        for (int bone = 0; bone < model.Bones.Length; bone++)
        {
            // A bone takes three rows: with an offset of 30, bone 2 has rows 36 to 38.
            int row = instance.PoseOffset + bone * 3;
            // Vectors are multiplied from the left, so the bone's pose applies first, then the
            // instance and the camera.
            _bones[bone] = ToMatrix(poses[row], poses[row + 1], poses[row + 2]) * toClip;
        }
    }

    /// <summary>
    /// Each argument holds the factors for one resulting coordinate, with the translation in W, so
    /// it becomes a column of the matrix.
    /// </summary>
    private static Matrix4x4 ToMatrix(Vector4 x, Vector4 y, Vector4 z) =>
        new(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0, x.W, y.W, z.W, 1);

    /// <summary>Moves each vertex towards its own side; see <see cref="ModelVertex"/>.</summary>
    private ReadOnlySpan<ModelVertex> Stretch(ModelVertex[] vertices, Vector3 amount)
    {
        // Without stretching, the model's own vertices are used and nothing is copied.
        if (amount == Vector3.Zero)
        {
            return vertices;
        }

        if (_stretched.Length < vertices.Length)
        {
            _stretched = new ModelVertex[_positions.Length];
        }

        for (int i = 0; i < vertices.Length; i++)
        {
            // The top byte holds one digit of base 3 per axis, where 0, 1 and 2 mean -1, 0 and 1.
            // For example, 14 has the digits 2, 1 and 1, so the vertex moves only along positive
            // x.
            uint sides = vertices[i].Bones >> 24;
            var side = new Vector3(sides % 3, sides / 3 % 3, sides / 9 % 3) - Vector3.One;
            _stretched[i] = vertices[i] with { Position = vertices[i].Position + side * amount };
        }

        return _stretched.AsSpan(0, vertices.Length);
    }

    /// <summary>
    /// Fills the three arrays for the current instance. The bits of Bones are, from the lowest
    /// byte, the first bone, the second bone, the weight of the second, and the sides used by
    /// Stretch.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void WriteVertices(ReadOnlySpan<ModelVertex> vertices, uint packedTint, uint packedOverlay, in Fog fog)
    {
        var overlay = PackedColors.Unpack(packedOverlay) / 255;
        var tint = PackedColors.Unpack(packedTint) / 255;
        // The overlay replaces part of the tint's colour but leaves its alpha. Its own alpha is
        // then set to 0, so that adding it below doesn't change the alpha either.
        var scale = (tint * (1 - overlay.W)).WithElement(3, tint.W);
        overlay.W = 0;
        for (int i = 0; i < vertices.Length; i++)
        {
            ref readonly var vertex = ref vertices[i];
            var position = Transform(vertex.Position, _bones[vertex.Bones & 0xFF]);
            uint weight = vertex.Bones >> 16 & 0xFF;
            if (weight > 0)
            {
                // A weight of 51 moves the vertex 51 / 255 = 0.2 of the way to where the second
                // bone puts it.
                position = Vector4.Lerp(position, Transform(vertex.Position, _bones[vertex.Bones >> 8 & 0xFF]), weight / 255f);
            }

            var color = PackedColors.Unpack(vertex.Color) * scale;
            // Overlay and fog are multiplied by the vertex's alpha, so they add less light where
            // the model is more transparent.
            _colors[i] = PackedColors.Pack(Vector4.Lerp(color + overlay * color.W, fog.Color * color.W, fog.AmountAt(vertex.Position, position.W)));
            _positions[i] = position;
            // The near plane is where z = -w. Vertices on it or in front of it are marked instead
            // of divided by a w that may be 0.
            _corners[i] = position.Z > -position.W ? ToScreen(position) : new(float.NaN);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void WriteTriangles(ushort[] indices)
    {
        for (int i = 0; i + 2 < indices.Length; i += 3)
        {
            int a = indices[i], b = indices[i + 1], c = indices[i + 2];
            // A sum with one NaN in it is NaN, so a single test finds a marked corner among the
            // three.
            if (float.IsNaN(_corners[a].X + _corners[b].X + _corners[c].X))
            {
                AddVisiblePart([CornerAt(a), CornerAt(b), CornerAt(c)]);
            }
            else
            {
                Add(_corners[a], _corners[b], _corners[c], _colors[a], _colors[b], _colors[c]);
            }
        }
    }

    private QuadCorner CornerAt(int vertex) => new(_positions[vertex], default, PackedColors.Unpack(_colors[vertex]));

    /// <summary>Cuts off what is in front of the near plane, and adds the rest.</summary>
    private void AddVisiblePart(ReadOnlySpan<QuadCorner> corners)
    {
        // Cutting a triangle at one plane leaves at most four corners. The loop makes a fan of
        // them, 0 1 2 and 0 2 3, which is why MaxPerTriangle is 2. With fewer than three corners
        // nothing is added.
        Span<QuadCorner> visible = stackalloc QuadCorner[5];
        int count = QuadCorner.Cut(corners, visible);
        for (int i = 2; i < count; i++)
        {
            Add(ToScreen(visible[0].Position), ToScreen(visible[i - 1].Position), ToScreen(visible[i].Position),
                PackedColors.Pack(visible[0].Color), PackedColors.Pack(visible[i - 1].Color), PackedColors.Pack(visible[i].Color));
        }
    }

    /// <summary>Adds a triangle if it faces the camera and its bounds contain the centre of a pixel.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void Add(Vector4 a, Vector4 b, Vector4 c, uint colorA, uint colorB, uint colorC)
    {
        // Compares the two halves of the cross product. Corners that run counterclockwise, with y
        // upwards, pass: (0, 0), (4, 0), (0, 4) gives 16 against 0. Triangles without area are
        // dropped as well, so that TriangleFiller can divide by it.
        if ((b.X - a.X) * (c.Y - a.Y) <= (c.X - a.X) * (b.Y - a.Y))
        {
            return;
        }

        // Limited to the picture, so that the tile numbers below don't come from negative pixels
        // or from pixels past the edge.
        var min = Vector4.Max(Vector4.Min(a, Vector4.Min(b, c)), Vector4.Zero).AsVector2();
        var max = Vector2.Min(Vector4.Max(a, Vector4.Max(b, c)).AsVector2(), _lastPixel);
        var last = new Vector2(MathF.Floor(max.X), MathF.Floor(max.Y));
        // Pixel centres are whole numbers. From 3.2 to 3.9 there is none: the last is 3, which is
        // less than 3.2, so the triangle is dropped.
        if (last.X < min.X || last.Y < min.Y)
        {
            return;
        }

        var tiles = TileRange.Covering((int)min.X, (int)min.Y, (int)last.X, (int)last.Y);
        _tiles.Include(tiles);
        // The corners keep their full positions even outside the picture, because the edges and
        // the shading are calculated from them.
        _triangles.Add() = new() { A = a, B = b, C = c, ColorA = colorA, ColorB = colorB, ColorC = colorC, Tiles = tiles };
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector4 ToScreen(Vector4 position)
    {
        float inverse = 1 / position.W;
        // W takes 1 / w, which TriangleShading needs for colours in perspective.
        return (position * inverse * _scale + _offset).WithElement(3, inverse);
    }

    /// <summary>
    /// Treats the point as having a w of 1, so the translation in the last row is added whole.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector4 Transform(Vector3 point, in Matrix4x4 matrix) => matrix.X * point.X + matrix.Y * point.Y + matrix.Z * point.Z + matrix.W;
}
