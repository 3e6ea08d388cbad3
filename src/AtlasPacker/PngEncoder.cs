using System.Buffers.Binary;
using System.IO.Compression;

namespace AtlasPacker;

/// <summary>
/// Encodes 8-bit RGBA for the fastest start of the game: without row filters, and in chunks of rows that know nothing of one another,
/// so that several threads can decode them.
/// </summary>
public static class PngEncoder
{
    private const int MaxChunks = 8;

    private static readonly uint[] _crcTable = [.. Enumerable.Range(0, 256).Select(CrcOfByte)];

    public static byte[] Encode(byte[] pixels, int width, int height)
    {
        byte[] rows = [.. Enumerable.Range(0, height).SelectMany(y => new ArraySegment<byte>(pixels, y * width * 4, width * 4).Prepend((byte)0))]; // 0: no filter
        int chunkLength = (height + MaxChunks - 1) / MaxChunks * (width * 4 + 1);
        var chunks = rows.Chunk(chunkLength).Select((chunk, i) => Compress(chunk, isLast: (i + 1) * chunkLength >= rows.Length)).ToList();
        chunks[0] = [0x78, 0xDA, .. chunks[0]]; // the header of a zlib stream, which all chunks together are
        chunks[^1] = [.. chunks[^1], .. BigEndian(Adler32(rows))];

        // Bit depth 8, colour type 6 (RGBA), default compression and filter method, not interlaced.
        byte[] header = [.. BigEndian((uint)width), .. BigEndian((uint)height), 8, 6, 0, 0, 0];
        return [0x89, .. "PNG\r\n\x1a\n"u8, .. Chunk("IHDR"u8, header), .. chunks.SelectMany(static chunk => Chunk("IDAT"u8, chunk)), .. Chunk("IEND"u8, [])];
    }

    /// <param name="isLast">False to leave out the mark of the data's end, so that more can follow.</param>
    private static byte[] Compress(byte[] data, bool isLast)
    {
        using var compressed = new MemoryStream();
        using var deflate = new DeflateStream(compressed, CompressionLevel.Optimal, leaveOpen: true);
        deflate.Write(data);
        if (isLast)
        {
            deflate.Dispose();
        }
        else
        {
            deflate.Flush();
        }

        return compressed.ToArray();
    }

    private static uint Adler32(byte[] data)
    {
        const uint Modulus = 65521;
        uint sum = 1, sumOfSums = 0;
        foreach (byte value in data)
        {
            sum = (sum + value) % Modulus;
            sumOfSums = (sumOfSums + sum) % Modulus;
        }

        return sumOfSums << 16 | sum;
    }

    private static byte[] Chunk(ReadOnlySpan<byte> type, byte[] data)
    {
        byte[] body = [.. type, .. data];
        uint crc = uint.MaxValue;
        foreach (byte value in body)
        {
            crc = _crcTable[(byte)(crc ^ value)] ^ (crc >> 8);
        }

        return [.. BigEndian((uint)data.Length), .. body, .. BigEndian(~crc)];
    }

    private static uint CrcOfByte(int value)
    {
        uint crc = (uint)value;
        for (int bit = 0; bit < 8; bit++)
        {
            crc = (crc & 1) == 0 ? crc >> 1 : 0xEDB88320 ^ (crc >> 1);
        }

        return crc;
    }

    private static byte[] BigEndian(uint value)
    {
        byte[] bytes = new byte[4];
        BinaryPrimitives.WriteUInt32BigEndian(bytes, value);
        return bytes;
    }
}
