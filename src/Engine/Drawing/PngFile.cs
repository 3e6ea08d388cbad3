using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Reads large pictures several times faster than a general decoder, since it knows one kind: eight bits for each of
/// red, green, blue and alpha.
/// </summary>
internal static class PngFile
{
    private const int HeaderLength = 33;

    public static (int Width, int Height) ReadSize(string path)
    {
        Span<byte> header = stackalloc byte[HeaderLength];
        using var file = File.OpenRead(path);
        file.ReadExactly(header);
        return ReadSize(header);
    }

    /// <summary>Fill rows of pixels as <see cref="Picture.Pixels"/> wants them.</summary>
    /// <exception cref="InvalidDataException">The file is damaged; the message names it.</exception>
    public static void Read(string path, Span<uint> pixels)
    {
        try
        {
            ReadRows(path, pixels);
        }
        catch (Exception problem) when (problem is IOException or InvalidDataException or ArgumentException)
        {
            throw new InvalidDataException($"{Path.GetFileName(path)}: {problem.Message}", problem);
        }
    }

    private static void ReadRows(string path, Span<uint> pixels)
    {
        byte[] file = File.ReadAllBytes(path);
        var (width, height) = ReadSize(file);
        using var rows = new ZLibStream(JoinData(file), CompressionMode.Decompress);

        int length = width * 4;
        byte[] row = new byte[length], above = new byte[length];
        for (int y = 0; y < height; y++)
        {
            int filter = rows.ReadByte();
            rows.ReadExactly(row);
            Restore(filter, row, above);
            Multiply(MemoryMarshal.Cast<byte, uint>(row), pixels.Slice(y * width, width));
            (row, above) = (above, row);
        }
    }

    private static (int Width, int Height) ReadSize(ReadOnlySpan<byte> header)
    {
        // Behind the signature and the first block's head: width, height, bits, colours, and three zeros.
        if (header.Length < HeaderLength || header[1] != 'P' || header[24] != 8 || header[25] != 6 || header[28] != 0)
        {
            throw new InvalidDataException("Only PNG files with eight bits each for red, green, blue and alpha can be read.");
        }

        return (BinaryPrimitives.ReadInt32BigEndian(header[16..]), BinaryPrimitives.ReadInt32BigEndian(header[20..]));
    }

    private static MemoryStream JoinData(byte[] file)
    {
        var data = new MemoryStream(file.Length);
        for (int at = 8; at + 12 <= file.Length;)
        {
            int length = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(at));
            if (length < 0 || length > file.Length - at - 12)
            {
                throw new InvalidDataException("The picture is cut or damaged.");
            }

            if (file.AsSpan(at + 4, 4).SequenceEqual("IDAT"u8))
            {
                data.Write(file, at + 8, length);
            }

            at += length + 12;
        }

        data.Position = 0;
        return data;
    }

    /// <summary>Rows are stored as differences to their neighbours.</summary>
    private static void Restore(int filter, byte[] row, byte[] above)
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
                    row[i] += i < 4 ? above[i] : Nearest(row[i - 4], above[i], above[i - 4]);
                }

                break;
        }
    }

    private static byte Nearest(int left, int up, int corner)
    {
        int toLeft = Math.Abs(up - corner), toUp = Math.Abs(left - corner), toCorner = Math.Abs(left + up - 2 * corner);
        return (byte)(toLeft <= toUp && toLeft <= toCorner ? left : toUp <= toCorner ? up : corner);
    }

    private static void Multiply(ReadOnlySpan<uint> row, Span<uint> pixels)
    {
        for (int x = 0; x < row.Length; x++)
        {
            uint pixel = row[x], alpha = pixel >> 24;
            if (alpha != 255)
            {
                uint outer = (pixel & 0xFF00FF) * alpha + 0x800080, green = (pixel >> 8 & 0xFF) * alpha + 0x80;
                outer = (outer + (outer >> 8 & 0xFF00FF)) >> 8 & 0xFF00FF;
                green = (green + (green >> 8)) & 0xFF00;
                pixel = alpha << 24 | outer | green;
            }

            pixels[x] = pixel;
        }
    }
}
