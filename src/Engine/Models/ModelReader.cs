using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text.Json;
using StbImageSharp;

namespace Engine;

/// <summary>Reads .glb files with one mesh, one texture and, for living things, one skeleton.</summary>
/// <remarks>
/// In glTF x points left when z points forward; in the game it points right.
/// Everything that is read is therefore mirrored, or archers would be left-handed.
/// </remarks>
internal static class ModelReader
{
    /// <summary>A texture up to this wide is a palette: its colours go into the corners.</summary>
    private const int PaletteWidth = 64;

    private static readonly Vector3 sun = Vector3.Normalize(new(-0.4f, 1, 0));
    private static readonly Vector3 fromSun = new(0.33f, 0.31f, 0.27f), fromCamera = new(0.25f, 0.25f, 0.24f);
    private static readonly Vector3 fromSky = new(0.73f, 0.75f, 0.80f), fromGround = new(0.65f, 0.61f, 0.63f);

    public static Model Read(AssetSource source)
    {
        using var file = new GlbFile(File.ReadAllBytes(source.Path));
        var nodes = ModelNode.ReadAll(file);
        var node = nodes.FirstOrDefault(candidate => candidate.Mesh >= 0) ?? throw new InvalidDataException("it has no mesh");
        var part = file.Root.GetProperty("meshes")[node.Mesh].GetProperty("primitives")[0];
        var texture = ReadTexture(file, part);
        bool isPalette = texture == null || texture.Width <= PaletteWidth;

        var skeleton = node.Skin < 0 ? null : new Skeleton(file, nodes, node.Skin);
        var vertices = ReadVertices(file, part, skeleton == null ? node.Global : Matrix4x4.Identity, texture, isPalette);
        return new Model(source.Name, vertices, ReadIndices(file, part, vertices.Length))
        {
            Picture = isPalette ? null : ToPicture(texture!),
            Bones = skeleton?.Names ?? [],
            Joints = skeleton?.Joints ?? [],
            UpperBody = skeleton?.UpperBody ?? [],
            Waist = skeleton?.Waist ?? -1,
            Clips = skeleton == null ? [] : skeleton.ReadClips(ClipSettings.Find(source.Path)),
        };
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static ModelVertex[] ReadVertices(GlbFile file, JsonElement part, Matrix4x4 place, ImageResult? texture, bool isPalette)
    {
        var attributes = part.GetProperty("attributes");
        var positions = file.Read<Vector3>(attributes.GetProperty("POSITION").GetInt32());
        var normals = file.Read<Vector3>(attributes.GetProperty("NORMAL").GetInt32());
        var surface = Optional<Vector2>(file, attributes, "TEXCOORD_0");
        var bones = Optional<Vector4>(file, attributes, "JOINTS_0");
        var weights = Optional<Vector4>(file, attributes, "WEIGHTS_0");

        var toGame = place * Matrix4x4.CreateScale(-1, 1, 1);
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (int i = 0; i < positions.Length; i++)
        {
            positions[i] = Vector3.Transform(positions[i], toGame);
            (low, high) = (Vector3.Min(low, positions[i]), Vector3.Max(high, positions[i]));
        }

        var (middle, size) = ((low + high) / 2, Vector3.Max(high - low, new(1e-6f)));
        var vertices = new ModelVertex[positions.Length];
        for (int i = 0; i < vertices.Length; i++)
        {
            var color = isPalette && texture != null && surface != null ? ColorAt(texture, surface[i]) : Color.White;
            var across = (positions[i] - low) / size;
            vertices[i] = new(
                positions[i],
                Lit(color, Vector3.Normalize(Vector3.TransformNormal(normals[i], toGame))).Packed,
                (bones == null || weights == null ? 0 : BoneShares(bones[i], weights[i])) | SideOf(positions[i] - middle, size) << 24,
                isPalette || surface == null ? new(across.X, across.Y) : surface[i]);
        }

        return vertices;
    }

    private static ushort[] ReadIndices(GlbFile file, JsonElement part, int vertexCount)
    {
        if (vertexCount > ushort.MaxValue)
        {
            throw new InvalidDataException($"it has {vertexCount} corners, more than a model may have");
        }

        float[] indices = file.Read<float>(part.GetProperty("indices").GetInt32());
        return indices.Length == 0 || indices.Max() < vertexCount
            ? [.. indices.Select(index => (ushort)index)]
            : throw new InvalidDataException("its triangles have corners that are not there");
    }

    private static T[]? Optional<T>(GlbFile file, JsonElement attributes, string name)
        where T : struct =>
        attributes.TryGetProperty(name, out var accessor) ? file.Read<T>(accessor.GetInt32()) : null;

    /// <summary>The exporter sorts bones by weight, and the models use at most two for a corner.</summary>
    private static uint BoneShares(Vector4 bones, Vector4 weights) =>
        (uint)bones.X | (uint)bones.Y << 8 | (uint)MathF.Round(255 * weights.Y / (weights.X + weights.Y)) << 16;

    private static uint SideOf(Vector3 fromMiddle, Vector3 size)
    {
        static uint Side(float distance, float size) => distance < -size / 1000 ? 0u : distance > size / 1000 ? 2u : 1u;
        return Side(fromMiddle.X, size.X) + 3 * Side(fromMiddle.Y, size.Y) + 9 * Side(fromMiddle.Z, size.Z);
    }

    private static Color ColorAt(ImageResult palette, Vector2 place)
    {
        int x = Math.Clamp((int)(place.X * palette.Width), 0, palette.Width - 1);
        int y = Math.Clamp((int)(place.Y * palette.Height), 0, palette.Height - 1);
        var pixel = palette.Data.AsSpan((y * palette.Width + x) * 4);
        return new(pixel[0] / 255f, pixel[1] / 255f, pixel[2] / 255f, pixel[3] / 255f);
    }

    /// <summary>
    /// Light is kept in the corners, so it turns with the figure. Fronts and backs are therefore lit alike:
    /// those who run away from the camera and those who come towards it look the same.
    /// </summary>
    private static Color Lit(Color color, Vector3 normal)
    {
        var light = Vector3.Lerp(fromGround, fromSky, normal.Y / 2 + 0.5f) +
            fromSun * MathF.Max(0, Vector3.Dot(normal, sun)) + fromCamera * MathF.Abs(normal.Z);
        return new(color.R * light.X, color.G * light.Y, color.B * light.Z, color.A);
    }

    private static ImageResult? ReadTexture(GlbFile file, JsonElement part)
    {
        if (!part.TryGetProperty("material", out var material) ||
            !file.Root.GetProperty("materials")[material.GetInt32()].TryGetProperty("pbrMetallicRoughness", out var surface) ||
            !surface.TryGetProperty("baseColorTexture", out var texture))
        {
            return null;
        }

        int image = file.Root.GetProperty("textures")[GlbFile.Int(texture, "index")].GetProperty("source").GetInt32();
        int view = file.Root.GetProperty("images")[image].GetProperty("bufferView").GetInt32();
        return ImageResult.FromMemory(file.Bytes(view), ColorComponents.RedGreenBlueAlpha);
    }

    private static Picture ToPicture(ImageResult texture)
    {
        var picture = new Picture(texture.Width, texture.Height) { HasSmallerCopies = true };
        for (int i = 0; i < picture.Pixels.Length; i++)
        {
            var pixel = texture.Data.AsSpan(i * 4);
            picture.Pixels[i] = new Color(pixel[0] / 255f, pixel[1] / 255f, pixel[2] / 255f, pixel[3] / 255f).Packed;
        }

        return picture;
    }
}
