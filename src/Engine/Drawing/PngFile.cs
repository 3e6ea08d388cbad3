using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A PNG decoder for non-interlaced 8-bit RGBA only, with all pixels in one chunk, as <c>AtlasPacker</c> writes them. That makes
/// it several times faster on large images than a general decoder.
/// </summary>
internal static class PngFile
{
    private const int HeaderLength = 33;

    public static (int Width, int Height) ReadSize(string path)
    {
        using var file = File.OpenRead(path);
        return ReadSize(file);
    }

    /// <summary>Decodes into the format of <see cref="Texture.Pixels"/>.</summary>
    /// <exception cref="InvalidDataException">The file is corrupt; the message names the file.</exception>
    public static void Read(string path, Span<uint> pixels)
    {
        try
        {
            ReadRows(path, pixels);
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or ArgumentException)
        {
            throw new InvalidDataException($"{Path.GetFileName(path)}: {exception.Message}", exception);
        }
    }

    private static void ReadRows(string path, Span<uint> pixels)
    {
        // Read piece by piece: arrays as large as the file would cost two full collections at every start.
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 1 << 16);
        var (width, height) = ReadSize(file);
        SkipToPixels(file);
        using var rows = new ZLibStream(file, CompressionMode.Decompress);

        int length = width * 4;
        byte[] row = new byte[length];
        byte[] above = new byte[length];
        for (int y = 0; y < height; y++)
        {
            int filter = rows.ReadByte();
            rows.ReadExactly(row);
            Unfilter(filter, row, above);
            Premultiply(MemoryMarshal.Cast<byte, uint>(row), pixels.Slice(y * width, width));
            (row, above) = (above, row);
        }
    }

    private static (int Width, int Height) ReadSize(Stream file)
    {
        Span<byte> header = stackalloc byte[HeaderLength];
        file.ReadExactly(header);

        // After the signature and the IHDR chunk header: width, height, bit depth, colour type, compression, filter, interlace.
        if (header[1] != 'P' || header[24] != 8 || header[25] != 6 || header[28] != 0)
        {
            throw new InvalidDataException("Only non-interlaced 8-bit RGBA PNG files are supported.");
        }

        return (BinaryPrimitives.ReadInt32BigEndian(header[16..]), BinaryPrimitives.ReadInt32BigEndian(header[20..]));
    }

    private static void SkipToPixels(Stream file)
    {
        Span<byte> chunk = stackalloc byte[8]; // length and type
        for (file.ReadExactly(chunk); !chunk[4..].SequenceEqual("IDAT"u8); file.ReadExactly(chunk))
        {
            file.Seek(BinaryPrimitives.ReadUInt32BigEndian(chunk) + 4L, SeekOrigin.Current); // a checksum follows the data
        }
    }

    /// <summary>Reverses the PNG filter, which stores each byte as a difference from its neighbours.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // runs at startup, too early for tiered compilation
    private static void Unfilter(int filter, byte[] row, byte[] above)
    {
        switch (filter)
        {
            case 1:
                for (int i = 4; i < row.Length; i++)
                {
                    row[i] += row[i - 4];
                }

                break;
            case 2:
                for (int i = 0; i < row.Length; i++)
                {
                    row[i] += above[i];
                }

                break;
            case 3:
                for (int i = 0; i < row.Length; i++)
                {
                    row[i] += (byte)(((i < 4 ? 0 : row[i - 4]) + above[i]) / 2);
                }

                break;
            case 4:
                for (int i = 0; i < row.Length; i++)
                {
                    row[i] += i < 4 ? above[i] : Paeth(row[i - 4], above[i], above[i - 4]);
                }

                break;
        }
    }

    private static byte Paeth(int left, int up, int upLeft)
    {
        int toLeft = Math.Abs(up - upLeft);
        int toUp = Math.Abs(left - upLeft);
        int toUpLeft = Math.Abs(left + up - 2 * upLeft);
        return (byte)(toLeft <= toUp && toLeft <= toUpLeft ? left : toUp <= toUpLeft ? up : upLeft);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Premultiply(ReadOnlySpan<uint> row, Span<uint> pixels)
    {
        for (int x = 0; x < row.Length; x++)
        {
            uint pixel = row[x];
            uint alpha = pixel >> 24;
            if (alpha != 255)
            {
                uint redBlue = (pixel & 0xFF00FF) * alpha + 0x800080;
                uint green = (pixel >> 8 & 0xFF) * alpha + 0x80;
                redBlue = (redBlue + (redBlue >> 8 & 0xFF00FF)) >> 8 & 0xFF00FF;
                green = (green + (green >> 8)) & 0xFF00;
                pixel = alpha << 24 | redBlue | green;
            }

            pixels[x] = pixel;
        }
    }
}
