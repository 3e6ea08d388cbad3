/*
 * Stores a 128-bit identifier as four 32-bit parts and converts it to and from Guid and hex text.
 * Both Guid directions use the same 16 bytes, read and written as little-endian parts, so a round
 * trip keeps the value. The hex text lists the parts in order, which generally differs from the
 * digits the Guid itself prints.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Text.Json.Serialization;

namespace Game.Core;

/// <summary>Identifies a content entry in saved games and tables.</summary>
[JsonConverter(typeof(SerializableGuidConverter))]
public struct SerializableGuid(uint val1, uint val2, uint val3, uint val4) : IEquatable<SerializableGuid>
{
    public static readonly SerializableGuid Empty;

    public uint Part1 = val1;
    public uint Part2 = val2;
    public uint Part3 = val3;
    public uint Part4 = val4;

    /// <summary>
    /// Part1 equals the Guid's first eight digits, but the later groups are reordered:
    /// 00112233-4455-6677-8899-aabbccddeeff gives 00112233, 66774455, BBAA9988 and FFEEDDCC.
    /// </summary>
    public SerializableGuid(Guid guid)
        : this(0, 0, 0, 0)
    {
        Span<byte> bytes = stackalloc byte[16];
        guid.TryWriteBytes(bytes);
        Part1 = BinaryPrimitives.ReadUInt32LittleEndian(bytes);
        Part2 = BinaryPrimitives.ReadUInt32LittleEndian(bytes[4..]);
        Part3 = BinaryPrimitives.ReadUInt32LittleEndian(bytes[8..]);
        Part4 = BinaryPrimitives.ReadUInt32LittleEndian(bytes[12..]);
    }

    public static implicit operator Guid(SerializableGuid guid) => guid.ToGuid();

    public static implicit operator SerializableGuid(Guid guid) => new(guid);

    public static bool operator ==(SerializableGuid left, SerializableGuid right) => left.Equals(right);

    public static bool operator !=(SerializableGuid left, SerializableGuid right) => !left.Equals(right);

    public static SerializableGuid NewGuid() => new(Guid.NewGuid());

    /// <summary>Parses 32 hexadecimal digits. Returns <see cref="Empty"/> for any other length.</summary>
    public static SerializableGuid FromHexString(string hexString) =>
        hexString.Length == 32
            ? new(ParseHexPart(hexString, 0), ParseHexPart(hexString, 8), ParseHexPart(hexString, 16), ParseHexPart(hexString, 24))
            : Empty;

    public readonly Guid ToGuid()
    {
        Span<byte> bytes = stackalloc byte[16];
        BinaryPrimitives.WriteUInt32LittleEndian(bytes, Part1);
        BinaryPrimitives.WriteUInt32LittleEndian(bytes[4..], Part2);
        BinaryPrimitives.WriteUInt32LittleEndian(bytes[8..], Part3);
        BinaryPrimitives.WriteUInt32LittleEndian(bytes[12..], Part4);
        return new Guid(bytes);
    }

    /// <summary>
    /// Pads each part to eight digits, so 0x1F becomes 0000001F and the text has the 32 digits that
    /// FromHexString requires.
    /// </summary>
    public readonly string ToHexString() => $"{Part1:X8}{Part2:X8}{Part3:X8}{Part4:X8}";

    public readonly bool Equals(SerializableGuid other) =>
        Part1 == other.Part1 && Part2 == other.Part2 && Part3 == other.Part3 && Part4 == other.Part4;

    public override readonly bool Equals(object? obj) => obj is SerializableGuid other && Equals(other);

    public override readonly int GetHashCode() => HashCode.Combine(Part1, Part2, Part3, Part4);

    /// <summary>
    /// Reads exactly eight digits starting at the index; a sign, a space or a letter beyond F
    /// throws a FormatException.
    /// </summary>
    private static uint ParseHexPart(string text, int from) =>
        uint.Parse(text.AsSpan(from, 8), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
}
