/*
 * Turns a .glb file into a Model that is ready to draw, with its lighting already in the vertex
 * colours. Read finds the first node with a mesh and uses that mesh's first primitive. The width
 * of the texture then decides the rest: a narrow one is sampled once per vertex and dropped, a
 * wider one is kept as a Texture. Vertices are read before indices, because the indices are
 * checked against the vertex count.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text.Json;
using StbImageSharp;

namespace Engine;

/// <summary>Reads .glb files with one mesh, one texture and optionally one skeleton.</summary>
/// <remarks>
/// glTF is right-handed and the engine is left-handed, so all data is mirrored along X.
/// Without that, archers would hold their bows in the wrong hand.
/// </remarks>
internal static class ModelReader
{
    /// <summary>Textures up to this width are palettes and are baked into vertex colours.</summary>
    private const int PaletteWidth = 64;

    /// <summary>
    /// Points towards the sun, in engine space after mirroring. Z is 0, so that the sun does not
    /// favour front or back.
    /// </summary>
    private static readonly Vector3 _sunDirection = Vector3.Normalize(new(-0.75f, 1, 0));
    private static readonly Vector3 _sunLight = new(0.38f, 0.36f, 0.31f);
    private static readonly Vector3 _cameraLight = new(0.25f, 0.25f, 0.24f);
    private static readonly Vector3 _skyLight = new(0.73f, 0.75f, 0.80f);
    private static readonly Vector3 _groundLight = new(0.65f, 0.61f, 0.63f);

    public static Model Read(AssetSource source)
    {
        var file = new GlbFile(File.ReadAllBytes(source.Path));
        var nodes = ModelNode.ReadAll(file);
        var node = nodes.FirstOrDefault(candidate => candidate.Mesh >= 0) ?? throw new InvalidDataException("the file has no mesh");
        var primitive = file.Root.GetProperty("meshes")[node.Mesh].GetProperty("primitives")[0];
        var image = ReadTexture(file, primitive);
        // A mesh without an image counts as a palette too, so ToTexture is not reached with null.
        bool isPalette = image == null || image.Width <= PaletteWidth;

        var skeleton = node.Skin < 0 ? null : new Skeleton(file, nodes, node.Skin);
        // glTF ignores the transform of a skinned mesh's own node, because the joints place the
        // vertices. Only a rigid mesh takes its node's transform.
        var vertices = ReadVertices(file, primitive, skeleton == null ? node.GlobalTransform : Matrix4x4.Identity, image, isPalette);
        return new Model(source.Name, vertices, ReadIndices(file, primitive, vertices.Length))
        {
            LodPath = Path.ChangeExtension(source.Path, ".lod"),
            Texture = isPalette ? null : ToTexture(image!),
            Bones = skeleton?.Names ?? [],
            Joints = skeleton?.Joints ?? [],
            UpperBody = skeleton?.UpperBody ?? [],
            Waist = skeleton?.Waist ?? -1,
            Clips = skeleton == null ? [] : skeleton.ReadClips(ClipSettings.Load(source.Path)),
        };
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static ModelVertex[] ReadVertices(GlbFile file, JsonElement primitive, Matrix4x4 transform, ImageResult? image, bool isPalette)
    {
        var attributes = primitive.GetProperty("attributes");
        var positions = file.Read<Vector3>(attributes.GetProperty("POSITION").GetInt32());
        var normals = file.Read<Vector3>(attributes.GetProperty("NORMAL").GetInt32());
        var texCoords = Optional<Vector2>(file, attributes, "TEXCOORD_0");
        var bones = Optional<Vector4>(file, attributes, "JOINTS_0");
        var weights = Optional<Vector4>(file, attributes, "WEIGHTS_0");

        // The node's transform applies first and the mirroring last, so that the mirror plane is
        // that of model space.
        var toEngine = transform * Matrix4x4.CreateScale(-1, 1, 1);
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        for (int i = 0; i < positions.Length; i++)
        {
            positions[i] = Vector3.Transform(positions[i], toEngine);
            min = Vector3.Min(min, positions[i]);
            max = Vector3.Max(max, positions[i]);
        }

        var center = (min + max) / 2;
        // The minimum keeps a flat mesh from dividing by zero below.
        var size = Vector3.Max(max - min, new(1e-6f));
        var vertices = new ModelVertex[positions.Length];
        for (int i = 0; i < vertices.Length; i++)
        {
            // With a real texture the vertex colour stays white and carries only the lighting.
            var color = isPalette && image != null && texCoords != null ? ColorAt(image, texCoords[i]) : Color.White;
            // The place within the bounds, from 0 to 1. It serves as texture coordinate when the
            // file has none or the palette has used them up.
            var normalized = (positions[i] - min) / size;
            // Bones holds, from the lowest byte up, the first bone, the second bone, the second
            // one's share of the weight, and the side number. Weights 0.75 and 0.25 give a share
            // of 64 out of 255. Without skin data the low three bytes are 0, so the vertex follows
            // bone 0 alone.
            vertices[i] = new(
                positions[i],
                BakeLighting(color, Vector3.Normalize(Vector3.TransformNormal(normals[i], toEngine))).Packed,
                (bones == null || weights == null ? 0 : PackBoneWeights(bones[i], weights[i])) | SideOf(positions[i] - center, size) << 24,
                isPalette || texCoords == null ? new(normalized.X, normalized.Y) : texCoords[i]);
        }

        return vertices;
    }

    private static ushort[] ReadIndices(GlbFile file, JsonElement primitive, int vertexCount)
    {
        if (vertexCount > ushort.MaxValue)
        {
            throw new InvalidDataException($"{vertexCount} vertices exceed the limit of 16-bit indices");
        }

        // A float holds whole numbers exactly up to 2^24, so 16-bit indices lose nothing here.
        float[] indices = file.Read<float>(primitive.GetProperty("indices").GetInt32());
        // Max throws on an empty array, so the length is tested first.
        return indices.Length == 0 || indices.Max() < vertexCount
            ? [.. indices.Select(index => (ushort)index)]
            : throw new InvalidDataException("a vertex index is out of range");
    }

    private static T[]? Optional<T>(GlbFile file, JsonElement attributes, string name)
        where T : struct =>
        attributes.TryGetProperty(name, out var accessor) ? file.Read<T>(accessor.GetInt32()) : null;

    /// <summary>Packs the two strongest influences. The exporter sorts them by weight, and the models use at most two per vertex.</summary>
    private static uint PackBoneWeights(Vector4 bones, Vector4 weights) =>
        (uint)bones.X | (uint)bones.Y << 8 | (uint)MathF.Round(255 * weights.Y / (weights.X + weights.Y)) << 16;

    /// <summary>
    /// Tells on which side of the centre a vertex lies, as a number with three base-3 digits, X
    /// lowest: 0 is below the centre, 1 at it, 2 above. The centre itself gives 1 + 3 + 9 = 13 and
    /// the highest corner 26, which fits the top byte. Distances within a thousandth of the size
    /// count as central, so rounding does not tip them over.
    /// </summary>
    private static uint SideOf(Vector3 fromCenter, Vector3 size)
    {
        static uint Side(float distance, float size) => distance < -size / 1000 ? 0u : distance > size / 1000 ? 2u : 1u;
        return Side(fromCenter.X, size.X) + 3 * Side(fromCenter.Y, size.Y) + 9 * Side(fromCenter.Z, size.Z);
    }

    private static Color ColorAt(ImageResult palette, Vector2 uv)
    {
        // Takes the nearest pixel without blending. In a palette 64 wide, 0.5 gives column 32, and
        // 1 would give 64, so it is clamped to 63.
        int x = Math.Clamp((int)(uv.X * palette.Width), 0, palette.Width - 1);
        int y = Math.Clamp((int)(uv.Y * palette.Height), 0, palette.Height - 1);
        var pixel = palette.Data.AsSpan((y * palette.Width + x) * 4);
        return new(pixel[0] / 255f, pixel[1] / 255f, pixel[2] / 255f, pixel[3] / 255f);
    }

    /// <summary>
    /// Lighting is baked into the vertex colours and rotates with the instance. Front and back are therefore lit equally,
    /// so that characters look the same whether they face the camera or run away from it.
    /// </summary>
    private static Color BakeLighting(Color color, Vector3 normal)
    {
        // The first term runs from ground light at normal.Y = -1 to sky light at 1. A face that
        // points straight up gets 0.8 of the sun, so its red light is 0.73 + 0.8 * 0.38 = 1.034.
        // Abs treats front and back alike.
        var light = Vector3.Lerp(_groundLight, _skyLight, normal.Y / 2 + 0.5f) +
            _sunLight * MathF.Max(0, Vector3.Dot(normal, _sunDirection)) + _cameraLight * MathF.Abs(normal.Z);
        return new(color.R * light.X, color.G * light.Y, color.B * light.Z, color.A);
    }

    private static ImageResult? ReadTexture(GlbFile file, JsonElement primitive)
    {
        // A missing link in this chain means a model without a texture, which is valid.
        if (!primitive.TryGetProperty("material", out var material) ||
            !file.Root.GetProperty("materials")[material.GetInt32()].TryGetProperty("pbrMetallicRoughness", out var pbr) ||
            !pbr.TryGetProperty("baseColorTexture", out var textureInfo))
        {
            return null;
        }

        int imageIndex = file.Root.GetProperty("textures")[GlbFile.GetInt(textureInfo, "index")].GetProperty("source").GetInt32();
        // The image must be embedded in the file; one that has no bufferView makes GetProperty
        // throw.
        int view = file.Root.GetProperty("images")[imageIndex].GetProperty("bufferView").GetInt32();
        // Four channels are requested whatever the image has, because ColorAt and ToTexture step
        // through the data four bytes at a time.
        return ImageResult.FromMemory(file.ReadBufferView(view), ColorComponents.RedGreenBlueAlpha);
    }

    private static Texture ToTexture(ImageResult image)
    {
        var texture = new Texture(image.Width, image.Height) { HasMipmaps = true };
        for (int i = 0; i < texture.Pixels.Length; i++)
        {
            var pixel = image.Data.AsSpan(i * 4);
            texture.Pixels[i] = new Color(pixel[0] / 255f, pixel[1] / 255f, pixel[2] / 255f, pixel[3] / 255f).Packed;
        }

        return texture;
    }
}
