using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Transforms and shades models like <see cref="ModelShader"/>, and leaves out the triangles that cannot cover a pixel.</summary>
internal sealed class TriangleWriter
{
    private readonly StructList<ScreenTriangle> _triangles = new();

    /// <summary>From each bone's rest pose to clip space.</summary>
    private readonly Matrix4x4[] _bones = new Matrix4x4[byte.MaxValue + 1];

    private readonly ClippedCorner[] _clipped = new ClippedCorner[4];

    /// <summary>The vertices of the current instance in clip space.</summary>
    private Vector4[] _positions = [];

    /// <summary>The same on screen, as in <see cref="ScreenTriangle"/>; not a number if in front of the near plane.</summary>
    private Vector4[] _corners = [];

    private uint[] _colors = [];
    private Vector4 _scale, _offset;
    private TileRange _tiles;

    /// <summary>Converts an instance into triangles, which stay valid until the next call.</summary>
    public ReadOnlySpan<ScreenTriangle> Write(Frame frame, Model model, in ModelInstance instance, in SoftwarePicture picture, out TileRange tiles)
    {
        if (_positions.Length < model.Vertices.Length)
        {
            int capacity = (int)BitOperations.RoundUpToPowerOf2((uint)model.Vertices.Length);
            (_positions, _corners, _colors) = (new Vector4[capacity], new Vector4[capacity], new uint[capacity]);
        }

        _scale = new(picture.Width / 2f, picture.Height / 2f, 0.5f, 0);
        _offset = _scale - new Vector4(0.5f, 0.5f, 0, 0);
        _tiles = TileRange.None;
        _triangles.Clear();
        _triangles.EnsureCapacity(model.Indices.Length / 3);
        ref readonly var view = ref frame.Views[picture.View];
        FindBones(model, instance, frame.Poses.Items, view.ViewProjection);
        WriteVertices(model.Vertices, instance, view);
        WriteTriangles(model.Indices, new Vector2(picture.Width, picture.Height) - Vector2.One);
        tiles = _tiles;
        return _triangles.Items;
    }

    private void FindBones(Model model, in ModelInstance instance, ReadOnlySpan<Vector4> poses, in Matrix4x4 viewProjection)
    {
        var toClip = ToMatrix(instance.WorldColumnX, instance.WorldColumnY, instance.WorldColumnZ) * viewProjection;
        _bones[0] = toClip;
        for (int bone = 0; bone < model.Bones.Count; bone++)
        {
            int row = instance.PoseOffset + bone * 3;
            _bones[bone] = ToMatrix(poses[row], poses[row + 1], poses[row + 2]) * toClip;
        }
    }

    private static Matrix4x4 ToMatrix(Vector4 x, Vector4 y, Vector4 z) =>
        new(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0, x.W, y.W, z.W, 1);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void WriteVertices(ModelVertex[] vertices, in ModelInstance instance, in RenderView view)
    {
        var overlay = ToFloats(instance.Overlay) / 255;
        var scale = ToFloats(instance.Tint) * (1 - overlay.W) / (255 * 255);
        (scale.W, overlay.W) = (0, 1); // opaque
        var fog = new Vector4(view.FogColor.R, view.FogColor.G, view.FogColor.B, 1);
        float maxFog = view.FogEnd > view.FogStart ? view.FogColor.A : 0;
        float fogPerMetre = 1 / MathF.Max(0.001f, view.FogEnd - view.FogStart);
        float fogStart = -view.FogStart * fogPerMetre;
        for (int i = 0; i < vertices.Length; i++)
        {
            ref readonly var vertex = ref vertices[i];
            var position = Transform(vertex.Position, _bones[vertex.Bones & 0xFF]);
            uint weight = vertex.Bones >> 16 & 0xFF;
            if (weight > 0)
            {
                position = Vector4.Lerp(position, Transform(vertex.Position, _bones[vertex.Bones >> 8 & 0xFF]), weight / 255f);
            }

            float fogAmount = Math.Clamp(position.W * fogPerMetre + fogStart, 0, maxFog);
            _colors[i] = Pack(Vector4.Lerp(ToFloats(vertex.Color) * scale + overlay, fog, fogAmount));
            _positions[i] = position;
            _corners[i] = position.Z > -position.W ? ToScreen(position) : new(float.NaN);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void WriteTriangles(ushort[] indices, Vector2 lastPixel)
    {
        for (int i = 0; i + 2 < indices.Length; i += 3)
        {
            int a = indices[i], b = indices[i + 1], c = indices[i + 2];
            if (float.IsNaN(_corners[a].X + _corners[b].X + _corners[c].X))
            {
                Clip(a, b, c, lastPixel);
            }
            else
            {
                Add(_corners[a], _corners[b], _corners[c], _colors[a], _colors[b], _colors[c], lastPixel);
            }
        }
    }

    /// <summary>Adds a triangle if it faces the camera and its bounds contain the centre of a pixel.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void Add(Vector4 a, Vector4 b, Vector4 c, uint colorA, uint colorB, uint colorC, Vector2 lastPixel)
    {
        if ((b.X - a.X) * (c.Y - a.Y) <= (c.X - a.X) * (b.Y - a.Y))
        {
            return;
        }

        var min = Vector4.Max(Vector4.Min(a, Vector4.Min(b, c)), Vector4.Zero).AsVector2();
        var max = Vector2.Min(Vector4.Max(a, Vector4.Max(b, c)).AsVector2(), lastPixel);
        var last = new Vector2(MathF.Floor(max.X), MathF.Floor(max.Y));
        if (last.X < min.X || last.Y < min.Y)
        {
            return;
        }

        const int size = SoftwarePicture.TileSize;
        var tiles = new TileRange((byte)((int)min.X / size), (byte)((int)min.Y / size), (byte)((int)last.X / size), (byte)((int)last.Y / size));
        _tiles.Include(tiles);
        _triangles.Add() = new() { A = a, B = b, C = c, ColorA = colorA, ColorB = colorB, ColorC = colorC, Tiles = tiles };
    }

    /// <summary>Cuts off what is in front of the near plane, and adds the rest.</summary>
    private void Clip(int a, int b, int c, Vector2 lastPixel)
    {
        int count = 0;
        ReadOnlySpan<int> corners = [a, b, c, a];
        for (int i = 0; i < 3; i++)
        {
            int from = corners[i], to = corners[i + 1];
            float fromDistance = _positions[from].Z + _positions[from].W, toDistance = _positions[to].Z + _positions[to].W;
            if (fromDistance > 0)
            {
                _clipped[count++] = new(_corners[from], _colors[from]);
            }

            if (fromDistance > 0 != toDistance > 0)
            {
                float amount = fromDistance / (fromDistance - toDistance);
                var position = Vector4.Lerp(_positions[from], _positions[to], amount);
                _clipped[count++] = new(ToScreen(position), Pack(Vector4.Lerp(ToFloats(_colors[from]), ToFloats(_colors[to]), amount) / 255));
            }
        }

        for (int i = 2; i < count; i++)
        {
            Add(_clipped[0].Position, _clipped[i - 1].Position, _clipped[i].Position, _clipped[0].Color, _clipped[i - 1].Color, _clipped[i].Color, lastPixel);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector4 ToScreen(Vector4 position)
    {
        float inverse = 1 / position.W;
        return (position * inverse * _scale + _offset).WithElement(3, inverse);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector4 Transform(Vector3 point, in Matrix4x4 matrix) => matrix.X * point.X + matrix.Y * point.Y + matrix.Z * point.Z + matrix.W;

    /// <summary>From 0 to 255.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector4 ToFloats(uint color) =>
        Vector128.ConvertToSingle(Vector128.WidenLower(Vector128.WidenLower(Vector128.CreateScalarUnsafe(color).AsByte())).AsInt32()).AsVector4();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Pack(Vector4 color)
    {
        var channels = Vector128.ConvertToInt32(Vector4.Clamp(color * 255 + new Vector4(0.5f), Vector4.Zero, new(255)).AsVector128());
        var words = Vector128.Narrow(channels, channels).AsUInt16();
        return Vector128.Narrow(words, words).AsUInt32().ToScalar();
    }

    private readonly record struct ClippedCorner(Vector4 Position, uint Color);
}
