/*
 * Parses a binary glTF file in memory and hands out its contents as typed arrays. The constructor
 * unpacks gzip, checks the header, parses the JSON chunk and builds tables of buffer views and
 * accessors. Read then follows an accessor to its view and on to the bytes of the binary chunk,
 * while Root and ReadAll give callers the rest of the JSON.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Engine;

/// <summary>A binary glTF file: a JSON chunk and the binary buffer it describes.</summary>
internal sealed class GlbFile
{
    private const uint Magic = 0x46546C67, JsonChunk = 0x4E4F534A, BinaryChunk = 0x004E4942;

    private readonly ReadOnlyMemory<byte> _binary;
    private readonly BufferView[] _views;
    private readonly Accessor[] _accessors;

    /// <param name="file">As it is, or compressed with gzip, as in a build for players.</param>
    public GlbFile(byte[] file)
    {
        // The first two bytes tell gzip data from a plain file.
        file = file is [0x1F, 0x8B, ..] ? Decompress(file) : file;
        // 20 bytes are the file header of 12 plus the first chunk's header of 8, so the reads up
        // to the first chunk's length and kind stay in range.
        if (file.Length < 20 || ReadUInt32(file, 0) != Magic || ReadUInt32(file, 4) != 2)
        {
            throw new InvalidDataException("not a binary glTF 2 file");
        }

        var text = ReadChunk(file, 12, JsonChunk);

        // Disposing the document would leave its buffers in the array pool for good, a set for each thread that has ever loaded a model.
        Root = JsonDocument.Parse(text).RootElement;
        // The second chunk follows the first one's content: with 100 bytes of JSON it starts at
        // 120. A file may end there, which leaves the binary buffer empty.
        int next = 20 + text.Length;
        _binary = next + 8 <= file.Length ? ReadChunk(file, next, BinaryChunk) : default;
        // Absent numbers become 0; a stride of 0 means that the items are tightly packed.
        _views = ReadAll("bufferViews", item => new BufferView(GetInt(item, "byteOffset"), GetInt(item, "byteLength"), GetInt(item, "byteStride")));
        _accessors = ReadAll("accessors", item => new Accessor(
            GetInt(item, "bufferView", -1), GetInt(item, "byteOffset"), GetInt(item, "count"), GetInt(item, "componentType"),
            ComponentCountOf(item.GetProperty("type").GetString()!)));
    }

    private enum ComponentType
    {
        Byte = 5121,
        Short = 5123,
        Int = 5125,
        Float = 5126,
    }

    public JsonElement Root { get; }

    /// <summary>Reads a top-level array; empty if the file has none of that name.</summary>
    public T[] ReadAll<T>(string list, Func<JsonElement, T> read) =>
        Root.TryGetProperty(list, out var items) ? [.. items.EnumerateArray().Select(read)] : [];

    /// <summary>
    /// The fallback applies just to an absent property; a value that is not a 32-bit integer
    /// throws.
    /// </summary>
    public static int GetInt(JsonElement item, string name, int fallback = 0) =>
        item.TryGetProperty(name, out var value) ? value.GetInt32() : fallback;

    public byte[] ReadBufferView(int view) => _binary.Slice(_views[view].Offset, _views[view].Length).ToArray();

    /// <summary>Reads an accessor as floats, vectors or matrices, converting integer components.</summary>
    public T[] Read<T>(int accessor)
        where T : struct
    {
        var (view, offset, count, type, components) = _accessors[accessor];
        var items = new T[count];
        var floats = MemoryMarshal.Cast<T, float>(items.AsSpan());
        // T must consist of exactly as many floats as the accessor has components. Four VEC3 items
        // need 12 floats, so reading them as Vector4, which gives 16, is rejected.
        if (floats.Length != count * components)
        {
            throw new InvalidDataException($"accessor {accessor} cannot be read as {typeof(T).Name}");
        }

        var source = _binary.Span[(_views[view].Offset + offset)..];
        int size = type == (int)ComponentType.Byte ? 1 : type == (int)ComponentType.Short ? 2 : 4;
        int stride = _views[view].Stride == 0 ? size * components : _views[view].Stride;
        // Tightly packed floats already have the layout of the result and are copied in one go.
        // Integers and interleaved data take the loop below.
        if (type == (int)ComponentType.Float && stride == size * components)
        {
            MemoryMarshal.Cast<byte, float>(source[..(count * stride)]).CopyTo(floats);
            return items;
        }

        for (int i = 0; i < floats.Length; i++)
        {
            // i counts floats, not items. With 3 components of 2 bytes and a stride of 8, i = 4 is
            // component 1 of item 1, at byte 1 * 8 + 1 * 2 = 10.
            var at = source[(i / components * stride + i % components * size)..];
            // Integers are read as unsigned and keep their value without normalising: a byte of
            // 255 becomes 255, not 1.
            floats[i] = (ComponentType)type switch
            {
                ComponentType.Byte => at[0],
                ComponentType.Short => BinaryPrimitives.ReadUInt16LittleEndian(at),
                ComponentType.Int => BinaryPrimitives.ReadUInt32LittleEndian(at),
                ComponentType.Float => BinaryPrimitives.ReadSingleLittleEndian(at),
                _ => throw new InvalidDataException($"accessor {accessor} has an unsupported component type"),
            };
        }

        return items;
    }

    private static int ComponentCountOf(string type) => type switch
    {
        "SCALAR" => 1,
        "VEC2" => 2,
        "VEC3" => 3,
        "VEC4" => 4,
        "MAT4" => 16,
        _ => throw new InvalidDataException($"unsupported accessor type '{type}'"),
    };

    private static byte[] Decompress(byte[] file)
    {
        using var stream = new GZipStream(new MemoryStream(file), CompressionMode.Decompress);
        var content = new MemoryStream();
        stream.CopyTo(content);
        return content.ToArray();
    }

    private static uint ReadUInt32(ReadOnlySpan<byte> file, int at) => BinaryPrimitives.ReadUInt32LittleEndian(file[at..]);

    /// <summary>
    /// Needs the 8 bytes of the chunk header at this position to exist; both callers check that
    /// first. Returns a view into the file's array, not a copy.
    /// </summary>
    private static ReadOnlyMemory<byte> ReadChunk(byte[] file, int at, uint kind)
    {
        uint length = ReadUInt32(file, at);
        // Adding an int and a uint gives a long, so a huge length cannot wrap around and pass the
        // check.
        return ReadUInt32(file, at + 4) == kind && at + 8 + length <= file.Length
            ? file.AsMemory(at + 8, (int)length)
            : throw new InvalidDataException("the file is truncated or corrupt");
    }

    private readonly record struct BufferView(int Offset, int Length, int Stride);

    private readonly record struct Accessor(int View, int Offset, int Count, int Type, int Components);
}
