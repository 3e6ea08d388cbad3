/*
 * Stores simplified versions of a model in a Brotli-compressed file and restores them. Write puts
 * the number of levels first, then the side, the pixels per unit and the mesh of each; Read takes
 * the values back in the same order, so the two must change together. Positions come back rounded
 * to the nearest step, and texture coordinates are not kept. The name and the bones come from the
 * original model that is passed to Read.
 */
using System.IO.Compression;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Reads and writes the levels of detail that stand beside a model, in a .lod file.</summary>
/// <remarks>A mesh is stored channel by channel, and indices by their distance from the newest vertex, because that compresses better.</remarks>
internal static class LodFile
{
    /// <summary>Positions are stored in this many steps between the mesh's bounds.</summary>
    private const float Steps = 4095;

    public static void Write(string path, IReadOnlyCollection<Lod> lods)
    {
        using var writer = new BinaryWriter(new BrotliStream(File.Create(path), CompressionLevel.SmallestSize));
        // The count is one byte, so a file holds at most 255 levels.
        writer.Write((byte)lods.Count);
        foreach (var lod in lods)
        {
            writer.Write((byte)lod.Side);
            writer.Write(lod.PixelsPerUnit);
            Write(writer, lod.Mesh);
        }
    }

    /// <summary>Returns nothing if the file is missing or damaged, because the model can be drawn without it.</summary>
    public static List<Lod> Read(string path, Model original)
    {
        if (!File.Exists(path))
        {
            return [];
        }

        try
        {
            using var file = new BrotliStream(File.OpenRead(path), CompressionMode.Decompress);
            using var reader = new BinaryReader(new MemoryStream());
            file.CopyTo(reader.BaseStream); // at once: reading numbers one by one from the compressed stream is slow
            reader.BaseStream.Position = 0;
            // The spread runs the query here, inside the try and before the reader is disposed.
            // Arguments are evaluated from left to right, which matches the order in Write.
            return [.. Enumerable.Range(0, reader.ReadByte()).Select(_ => new Lod((LodSide)reader.ReadByte(), reader.ReadSingle(), ReadMesh(reader, original)))];
        }
        catch (Exception error) when (error is IOException or InvalidOperationException or InvalidDataException)
        {
            // Reading past the end throws EndOfStreamException, which is an IOException, so
            // running out of data ends here too.
            Log.Write($"{path}: {error.Message}");
            return [];
        }
    }

    private static void Write(BinaryWriter writer, Model mesh)
    {
        writer.Write((ushort)mesh.Vertices.Length);
        writer.Write((ushort)mesh.Indices.Length);
        for (int axis = 0; axis < 3; axis++)
        {
            float min = mesh.Bounds.Min[axis], size = mesh.Bounds.Size[axis];
            writer.Write(min);
            writer.Write(size);
            // With min 0 and size 2, position 1 becomes 2048 and is read back as about 1.0002. On
            // a flat axis the size is 0; the tiny divisor then gives 0 instead of NaN.
            Array.ForEach(mesh.Vertices, vertex => writer.Write((ushort)MathF.Round((vertex.Position[axis] - min) / MathF.Max(size, float.Epsilon) * Steps)));
        }

        // Only the low three bytes are stored. The top ones are the colour's alpha and, in Bones,
        // the side number from ModelReader.
        for (int bits = 0; bits < 24; bits += 8)
        {
            Array.ForEach(mesh.Vertices, vertex => writer.Write((byte)(vertex.Color >> bits)));
            Array.ForEach(mesh.Vertices, vertex => writer.Write((byte)(vertex.Bones >> bits)));
        }

        // One more than the highest index so far, so a vertex used for the first time in sequence
        // is stored as 0. Indices 0 1 2 2 1 3 become 0 0 0 1 2 0.
        int newest = 0;
        foreach (ushort index in mesh.Indices)
        {
            writer.Write((ushort)(newest - index));
            newest = Math.Max(newest, index + 1);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Model ReadMesh(BinaryReader reader, Model original)
    {
        var positions = new Vector3[reader.ReadUInt16()];
        ushort[] indices = new ushort[reader.ReadUInt16()];
        for (int axis = 0; axis < 3; axis++)
        {
            float min = reader.ReadSingle(), size = reader.ReadSingle();
            for (int i = 0; i < positions.Length; i++)
            {
                positions[i][axis] = min + reader.ReadUInt16() / Steps * size;
            }
        }

        uint[] colors = new uint[positions.Length], bones = new uint[positions.Length];
        // Alpha is not in the file, so these vertices are opaque.
        Array.Fill(colors, 0xFF000000);
        for (int bits = 0; bits < 24; bits += 8)
        {
            AddChannel(reader, colors, bits);
            AddChannel(reader, bones, bits);
        }

        int newest = 0;
        for (int i = 0; i < indices.Length; i++)
        {
            indices[i] = (ushort)(newest - reader.ReadUInt16());
            newest = Math.Max(newest, indices[i] + 1);
        }

        // By now this is the highest index plus 1, so one comparison covers the whole mesh.
        if (newest > positions.Length)
        {
            throw new InvalidDataException("a vertex index is out of range");
        }

        ModelVertex[] vertices = [.. positions.Select((position, i) => new ModelVertex(position, colors[i], bones[i], default))];
        return new(original.Name, vertices, indices) { Bones = original.Bones };
    }

    private static void AddChannel(BinaryReader reader, uint[] values, int bits)
    {
        for (int i = 0; i < values.Length; i++)
        {
            values[i] |= (uint)reader.ReadByte() << bits;
        }
    }
}
