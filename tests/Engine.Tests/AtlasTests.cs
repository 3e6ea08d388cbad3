/*
 * Checks PNG decoding, glyph distance fields and sprite lookup. The PNG test encodes random pixels
 * with WritePng, saves them in a temporary folder and compares what PngFile.Read returns with the
 * source pixels. The glyph test rasterizes the same letters with DistanceField and with
 * StbTrueType and compares them value by value. The sprite test creates a Host first, because
 * Assets is static and is used without being handed one.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using StbTrueTypeSharp;
using static StbTrueTypeSharp.StbTrueType;

namespace Engine.Tests;

public sealed class AtlasTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public unsafe void DecodesEveryPngFilter(int filter)
    {
        const int width = 13, height = 7;
        var pixels = new byte[width * height * 4];
        new Random(filter).NextBytes(pixels);
        using var folder = new TemporaryFolder();
        folder.Write("image.png", WritePng(pixels, width, height, filter));
        var read = new uint[width * height];
        fixed (uint* first = read)
        {
            PngFile.Read(folder.PathOf("image.png"), first);
        }

        for (int i = 0; i < read.Length; i++)
        {
            int alpha = pixels[i * 4 + 3];
            Assert.Equal(alpha, (int)(read[i] >> 24));
            for (int channel = 0; channel < 3; channel++)
            {
                // Read returns colour already multiplied by alpha, with channel 0 in the lowest
                // byte. The tolerance admits rounding to nearest: 200 at alpha 128 is 100.39, so
                // 100 passes and 101 fails.
                Assert.Equal(pixels[i * 4 + channel] * alpha / 255f, read[i] >> channel * 8 & 255, 0.51f);
            }
        }
    }

    [Fact]
    public unsafe void GlyphDistanceFieldsMatchTheReference()
    {
        var font = StbTrueType.CreateFont(File.ReadAllBytes(Path.Combine(new HostOptions().ContentFolder, "fonts", "RunnerDisplay.ttf")), 0)!;
        float scale = stbtt_ScaleForMappingEmToPixels(font, DistanceField.PixelsPerEm);
        var field = new DistanceField();
        foreach (char letter in "B8@é,")
        {
            int width;
            int height;
            int left;
            int top;
            int glyph = stbtt_FindGlyphIndex(font, letter);
            // EdgeValue divided by Spread makes values fall from EdgeValue on the outline to 0 at
            // Spread pixels outside it.
            byte* expected = stbtt_GetGlyphSDF(
                font, scale, glyph, DistanceField.Spread, DistanceField.EdgeValue, (float)DistanceField.EdgeValue / DistanceField.Spread, &width, &height, &left, &top);
            // The reference counts top downwards from the baseline while Rect counts upwards, so
            // top -20 with height 24 gives a lower edge of -4.
            var values = field.Rasterize(font, glyph, new Rect(left, -top - height, width, height), scale);
            for (int i = 0; i < values.Length; i++)
            {
                Assert.True(Math.Abs(expected[i] - values[i]) <= 2, $"{letter} at {i % width}, {i / width}: {values[i]} for {expected[i]}");
            }

            stbtt_FreeSDF(expected, null);
        }
    }

    [Fact]
    public void IconsAreFoundByName()
    {
        using var host = new Host(new HostOptions());
        Assert.True(Assets.Has<Sprite>("Coin"));
        Assert.False(Assets.Has<Sprite>("Nowhere"));
        Assert.True(Assets.Get<Sprite>("panel").Borders.X > 0);
        Assert.Same(Sprite.White.Texture, Assets.Get<Sprite>("Coin").Texture);
        Assert.Contains("Nowhere", Assert.Throws<InvalidDataException>(() => Assets.Get<Sprite>("Nowhere")).Message);
    }

    private static byte[] WritePng(byte[] pixels, int width, int height, int filter)
    {
        using var rows = new MemoryStream();
        // The block must end before rows is read, because closing the ZLibStream writes the last
        // compressed bytes.
        using (var packed = new ZLibStream(rows, CompressionLevel.Fastest, leaveOpen: true))
        {
            for (int y = 0; y < height; y++)
            {
                packed.WriteByte((byte)filter);
                for (int x = 0; x < width * 4; x++)
                {
                    int left = At(x - 4, y);
                    int up = At(x, y - 1);
                    int upLeft = At(x - 4, y - 1);
                    int guess = left + up - upLeft;
                    // MinBy keeps the first of equals, which matches PNG's tie order of left, up,
                    // upLeft. For 10, 20 and 12 the guess is 18, so up wins with a distance of 2.
                    int nearest = new[] { left, up, upLeft }.MinBy(value => Math.Abs(value - guess));
                    // The cast wraps modulo 256, as PNG filtering expects: 5 minus a prediction of
                    // 250 is stored as 11.
                    packed.WriteByte((byte)(At(x, y) - new[] { 0, left, up, (left + up) / 2, nearest }[filter]));
                }
            }
        }

        byte[] header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), height);
        header[8] = 8;
        header[9] = 6;
        return [0x89, .. "PNG\r\n\x1a\n"u8, .. Chunk("IHDR"u8, header), .. Chunk("IDAT"u8, rows.ToArray()), .. Chunk("IEND"u8, [])];

        int At(int x, int y) => x < 0 || y < 0 ? 0 : pixels[y * width * 4 + x];

        static byte[] Chunk(ReadOnlySpan<byte> name, byte[] data)
        {
            byte[] length = new byte[4];
            // The length counts the data alone, without name or CRC. The CRC is written as zeros,
            // so these images suit a reader that does not check it.
            BinaryPrimitives.WriteInt32BigEndian(length, data.Length);
            return [.. length, .. name, .. data, 0, 0, 0, 0];
        }
    }
}
