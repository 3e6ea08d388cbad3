using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Transforms and shades models like <see cref="ModelShader"/>, and leaves out the triangles that cannot be seen.</summary>
internal sealed unsafe class TriangleWriter
{
    /// <summary>Renderers round positions to fractions of a pixel before they decide which pixels a triangle covers.</summary>
    private const float Rounding = 1 / 128f;

    private const float NearestDepth = 0.01f;

    /// <summary>From each bone's rest pose to clip space.</summary>
    private readonly Matrix4x4[] _bones = new Matrix4x4[byte.MaxValue + 1];

    /// <summary>The vertices of the current instance in pixels; not a number if behind the camera.</summary>
    private Vector2[] _pixels = [];

    /// <returns>The number of indices written.</returns>
    public int Write(Frame frame, in TriangleBatch batch, ShadedVertex* vertices, uint* indices)
    {
        var model = batch.Model;
        if (_pixels.Length < model.Vertices.Length)
        {
            _pixels = new Vector2[BitOperations.RoundUpToPowerOf2((uint)model.Vertices.Length)];
        }

        int indexCount = 0;
        uint firstVertex = (uint)batch.FirstVertex;
        foreach (ref readonly var instance in frame.Instances.Items.Slice(batch.FirstInstance, batch.InstanceCount))
        {
            FindBones(model, instance, frame.Poses.Items, frame.Views[batch.View].ViewProjection);
            WriteVertices(model.Vertices, instance, frame.Views[batch.View], batch.ViewSize / 2, vertices);
            indexCount += WriteIndices(model.Indices, vertices, firstVertex, indices + indexCount);
            vertices += model.Vertices.Length;
            firstVertex += (uint)model.Vertices.Length;
        }

        return indexCount;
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
    private void WriteVertices(ModelVertex[] vertices, in ModelInstance instance, in RenderView view, Vector2 halfSize, ShadedVertex* target)
    {
        var overlay = ToFloats(instance.Overlay) / 255;
        var scale = ToFloats(instance.Tint) * (1 - overlay.W) / (255 * 255);
        (scale.W, overlay.W) = (0, 1); // opaque
        var fog = new Vector4(view.FogColor.R, view.FogColor.G, view.FogColor.B, 1);
        float maxFog = view.FogEnd > view.FogStart ? view.FogColor.A : 0;
        float fogPerMetre = 1 / MathF.Max(0.001f, view.FogEnd - view.FogStart);
        float fogStart = -view.FogStart * fogPerMetre;
        var center = halfSize - new Vector2(0.5f); // pixel centres at whole numbers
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
            target[i] = new(position, Pack(Vector4.Lerp(ToFloats(vertex.Color) * scale + overlay, fog, fogAmount)));
            _pixels[i] = position.W > NearestDepth ? position.AsVector2() / position.W * halfSize + center : new(float.NaN);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private int WriteIndices(ushort[] indices, ShadedVertex* vertices, uint firstVertex, uint* target)
    {
        int count = 0;
        for (int i = 0; i + 2 < indices.Length; i += 3)
        {
            int a = indices[i], b = indices[i + 1], c = indices[i + 2];
            if (IsFront(vertices[a].Position, vertices[b].Position, vertices[c].Position) && CanCoverPixels(_pixels[a], _pixels[b], _pixels[c]))
            {
                target[count] = firstVertex + (uint)a;
                target[count + 1] = firstVertex + (uint)b;
                target[count + 2] = firstVertex + (uint)c;
                count += 3;
            }
        }

        return count;
    }

    /// <summary>Also right for a triangle that reaches behind the camera.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static bool IsFront(Vector4 a, Vector4 b, Vector4 c) =>
        a.X * (b.Y * c.W - c.Y * b.W) + b.X * (c.Y * a.W - a.Y * c.W) + c.X * (a.Y * b.W - b.Y * a.W) > 0;

    /// <summary>False if no pixel's centre lies within the triangle's bounds. True if a corner is behind the camera.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static bool CanCoverPixels(Vector2 a, Vector2 b, Vector2 c)
    {
        var min = Vector2.Min(a, Vector2.Min(b, c)) - new Vector2(Rounding);
        var max = Vector2.Max(a, Vector2.Max(b, c)) + new Vector2(Rounding);
        return !(MathF.Floor(max.X) < min.X || MathF.Floor(max.Y) < min.Y);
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
}
