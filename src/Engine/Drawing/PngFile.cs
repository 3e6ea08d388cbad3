using System.Buffers.Binary;
using System.IO.Compression;
using System.IO.MemoryMappedFiles;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A PNG decoder for non-interlaced 8-bit RGBA only, whose chunks of pixels are compressed independently, as <c>AtlasPacker</c> writes
/// them. Several threads decode them, which makes large images load many times faster than with a general decoder.
/// </summary>
internal static class PngFile
{
    private const int HeaderLength = 33;

    /// <summary>Before the first chunk's compressed data.</summary>
    private const int ZLibHeaderLength = 2;

    public static (int Width, int Height) ReadSize(string path)
    {
        using var file = File.OpenRead(path);
        return ReadSize(file);
    }

    /// <summary>Decodes into the format of <see cref="Texture.Pixels"/>.</summary>
    /// <param name="pixels">Room for the whole image.</param>
    /// <exception cref="InvalidDataException">The file is corrupt; the message names the file.</exception>
    public static unsafe void Read(string path, uint* pixels)
    {
        try
        {
            using var file = File.OpenRead(path);
            var (width, height) = ReadSize(file);
            var chunks = FindChunks(file);
            int rows = (height + chunks.Count - 1) / chunks.Count;

            // Mapped, because arrays as large as the file would cost two full collections at every start.
            using var mapped = MemoryMappedFile.CreateFromFile(file, null, 0, MemoryMappedFileAccess.Read, HandleInheritability.None, leaveOpen: true);
            Parallel.For(0, chunks.Count, i => ReadRows(mapped, chunks[i], width, new(pixels + i * rows * width, Math.Min(rows, height - i * rows) * width)));
        }
        catch (AggregateException exception)
        {
            throw new InvalidDataException($"{Path.GetFileName(path)}: {exception.InnerException!.Message}", exception);
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or ArgumentException)
        {
            throw new InvalidDataException($"{Path.GetFileName(path)}: {exception.Message}", exception);
        }
    }

    private static void ReadRows(MemoryMappedFile file, (long Position, long Length) chunk, int width, Span<uint> pixels)
    {
        using var data = file.CreateViewStream(chunk.Position, chunk.Length, MemoryMappedFileAccess.Read); // must not run on into the next chunk
        using var rows = new DeflateStream(data, CompressionMode.Decompress);

        int length = width * 4;
        byte[] row = new byte[length];
        byte[] above = new byte[length];
        for (int y = 0; y < pixels.Length / width; y++)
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

    /// <summary>Returns the place of the compressed data of each chunk of pixels.</summary>
    /// <param name="file">Behind its header.</param>
    private static List<(long Position, long Length)> FindChunks(FileStream file)
    {
        var found = new List<(long Position, long Length)>();
        Span<byte> chunk = stackalloc byte[8]; // length and type
        for (file.ReadExactly(chunk); !chunk[4..].SequenceEqual("IEND"u8); file.ReadExactly(chunk))
        {
            uint length = BinaryPrimitives.ReadUInt32BigEndian(chunk);
            if (chunk[4..].SequenceEqual("IDAT"u8))
            {
                int skipped = found.Count == 0 ? ZLibHeaderLength : 0;
                found.Add((file.Position + skipped, length - skipped));
            }

            file.Seek(length + 4L, SeekOrigin.Current); // a checksum follows the data
        }

        return found.Count > 0 ? found : throw new InvalidDataException("The file has no pixels.");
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
