using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Engine;

/// <summary>A binary glTF file: a description and the numbers that it describes.</summary>
internal sealed class GlbFile : IDisposable
{
    private const uint Magic = 0x46546C67, JsonChunk = 0x4E4F534A, BinaryChunk = 0x004E4942;

    private readonly JsonDocument description;
    private readonly ReadOnlyMemory<byte> numbers;
    private readonly View[] views;
    private readonly Accessor[] accessors;

    public GlbFile(byte[] file)
    {
        if (file.Length < 20 || Number(file, 0) != Magic || Number(file, 4) != 2)
        {
            throw new InvalidDataException("it is no binary glTF 2 file");
        }

        var text = Chunk(file, 12, JsonChunk);
        description = JsonDocument.Parse(text);
        int next = 20 + text.Length;
        numbers = next + 8 <= file.Length ? Chunk(file, next, BinaryChunk) : default;
        views = ReadAll("bufferViews", item => new View(Int(item, "byteOffset"), Int(item, "byteLength"), Int(item, "byteStride")));
        accessors = ReadAll("accessors", item => new Accessor(
            Int(item, "bufferView", -1), Int(item, "byteOffset"), Int(item, "count"), Int(item, "componentType"), PartsOf(item.GetProperty("type").GetString()!)));
    }

    private enum PartType
    {
        Byte = 5121,
        Short = 5123,
        Int = 5125,
        Float = 5126,
    }

    public JsonElement Root => description.RootElement;

    public void Dispose() => description.Dispose();

    /// <summary>The items of one of the file's lists; none if it is absent.</summary>
    public T[] ReadAll<T>(string list, Func<JsonElement, T> read) =>
        Root.TryGetProperty(list, out var items) ? [.. items.EnumerateArray().Select(read)] : [];

    public static int Int(JsonElement item, string name, int fallback = 0) =>
        item.TryGetProperty(name, out var value) ? value.GetInt32() : fallback;

    /// <summary>The bytes of a picture inside the file.</summary>
    public byte[] Bytes(int view) => numbers.Slice(views[view].Offset, views[view].Length).ToArray();

    /// <summary>Numbers of an accessor as floats, vectors or matrices, however they are stored.</summary>
    public T[] Read<T>(int accessor)
        where T : struct
    {
        var (view, offset, count, type, parts) = accessors[accessor];
        var items = new T[count];
        var floats = MemoryMarshal.Cast<T, float>(items.AsSpan());
        if (floats.Length != count * parts)
        {
            throw new InvalidDataException($"accessor {accessor} holds no {typeof(T).Name}");
        }

        var source = numbers.Span[(views[view].Offset + offset)..];
        int size = type == (int)PartType.Byte ? 1 : type == (int)PartType.Short ? 2 : 4;
        int stride = views[view].Stride == 0 ? size * parts : views[view].Stride;
        if (type == (int)PartType.Float && stride == size * parts)
        {
            MemoryMarshal.Cast<byte, float>(source[..(count * stride)]).CopyTo(floats);
            return items;
        }

        for (int i = 0; i < floats.Length; i++)
        {
            var at = source[(i / parts * stride + i % parts * size)..];
            floats[i] = (PartType)type switch
            {
                PartType.Byte => at[0],
                PartType.Short => BinaryPrimitives.ReadUInt16LittleEndian(at),
                PartType.Int => BinaryPrimitives.ReadUInt32LittleEndian(at),
                PartType.Float => BinaryPrimitives.ReadSingleLittleEndian(at),
                _ => throw new InvalidDataException($"accessor {accessor} holds numbers of an unknown kind"),
            };
        }

        return items;
    }

    private static int PartsOf(string type) => type switch
    {
        "SCALAR" => 1,
        "VEC2" => 2,
        "VEC3" => 3,
        "VEC4" => 4,
        "MAT4" => 16,
        _ => throw new InvalidDataException($"'{type}' is an unknown kind of accessor"),
    };

    private static uint Number(ReadOnlySpan<byte> file, int at) => BinaryPrimitives.ReadUInt32LittleEndian(file[at..]);

    private static ReadOnlyMemory<byte> Chunk(byte[] file, int at, uint kind)
    {
        uint length = Number(file, at);
        return Number(file, at + 4) == kind && at + 8 + length <= file.Length
            ? file.AsMemory(at + 8, (int)length)
            : throw new InvalidDataException("it is cut or damaged");
    }

    private readonly record struct View(int Offset, int Length, int Stride);

    private readonly record struct Accessor(int View, int Offset, int Count, int Type, int Parts);
}
