using System.Drawing;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text.Json;
using AtlasPacker;

namespace Engine.Tests;

public sealed class AtlasPackerTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void PackedIconsKeepTheirPixelsBordersAndAliases()
    {
        byte[] pixels = AddIcon("ui/panel.png", 9, 7);
        AddIcon("shop/coin.png", 5, 12);
        _folder.Write("ui/panel.json", """{ "Border": [1, 2, 3, 4] }""");
        _folder.Write("shop/aliases.json", """{ "Window": "panel" }""");

        string output = _folder.PathOf("packed");
        AtlasWriter.Write(IconReader.ReadFolder(_folder.Path), output);

        var atlas = new Atlas(output, false);
        Assert.Equal(["Window", "coin", "panel"], atlas.Names.Order(StringComparer.Ordinal));
        Assert.Equal(new Vector4(1, 2, 3, 4), atlas.Find("Window")!.Borders);
        var image = StbImageSharp.ImageResult.FromMemory(File.ReadAllBytes(Path.Combine(output, "ui.png")));
        int[] region = JsonSerializer.Deserialize<Dictionary<string, int[]>>(File.ReadAllText(Path.Combine(output, "ui.json")))!["panel"];
        Assert.Equal(pixels, Enumerable.Range(region[1], 7).SelectMany(y => new ArraySegment<byte>(image.Data, (y * image.Width + region[0]) * 4, 9 * 4)));
    }

    [Fact]
    public void TransparentEdgesAreNotStoredButCount()
    {
        byte[] pixels = new byte[40 * 32 * 4];
        foreach (var (x, y) in new[] { (13, 10), (22, 17) })
        {
            pixels[(y * 40 + x) * 4 + 3] = 255;
        }

        _folder.Write("coin.png", PngEncoder.Encode(pixels, 40, 32));
        _folder.Write("panel.png", PngEncoder.Encode(pixels, 40, 32));
        _folder.Write("panel.json", """{ "Border": [1, 1, 1, 1] }""");
        string output = _folder.PathOf("packed");
        AtlasWriter.Write(IconReader.ReadFolder(_folder.Path), output);

        var atlas = new Atlas(output, false);
        var coin = atlas.Find("coin")!;
        Assert.Equal((new Vector2(40, 32), new Vector2(12, 12)), (coin.Size, coin.SourceRect.Size));
        Assert.Equal(new Vector4(12, 8, 16, 12), coin.Trimmed);
        Assert.Equal(new Vector2(40, 32), atlas.Find("panel")!.SourceRect.Size); // its border is measured from its edges
        var image = StbImageSharp.ImageResult.FromMemory(File.ReadAllBytes(Path.Combine(output, "ui.png")));
        Assert.Equal(255, image.Data[(((int)coin.SourceRect.Y + 2) * image.Width + (int)coin.SourceRect.X + 1) * 4 + 3]);
    }

    /// <summary>What follows a chunk in the file must not disturb its decoder, whatever it is.</summary>
    [Fact]
    public unsafe void PackedPixelsAreDecodedInPieces()
    {
        var random = new Random(1);
        for (int height = 1; height <= 100; height++)
        {
            const int Width = 20;
            byte[] pixels = new byte[Width * height * 4];
            random.NextBytes(pixels);
            for (int i = 3; i < pixels.Length; i += 4)
            {
                pixels[i] = 255; // nothing to premultiply
            }

            _folder.Write("image.png", PngEncoder.Encode(pixels, Width, height));
            uint[] read = new uint[Width * height];
            fixed (uint* first = read)
            {
                PngFile.Read(_folder.PathOf("image.png"), first);
            }

            Assert.Equal(pixels, MemoryMarshal.AsBytes(read.AsSpan()).ToArray());
        }
    }

    [Theory]
    [InlineData("pets/coin.png", null, "already used")]
    [InlineData("pets/aliases.json", """{ "coin": "coin" }""", "already used")]
    [InlineData("pets/aliases.json", """{ "Egg": "egg" }""", "unknown icon 'egg'")]
    [InlineData("pets/egg.png", "not an image", "Cannot read")]
    [InlineData("pets/egg.json", """{ "Border": [1, 1, 1, 1] }""", "no PNG")]
    [InlineData("core/coin.json", """{ "Border": [5, 0, 5, 0] }""", "fit into")]
    [InlineData("core/coin.json", """{ "Borders": [1, 1, 1, 1] }""", "Borders")]
    public void MistakesAreReportedWithTheirFile(string file, string? text, string message)
    {
        AddIcon("core/coin.png", 8, 8);
        if (text == null)
        {
            AddIcon(file, 8, 8);
        }
        else
        {
            _folder.Write(file, text);
        }

        var error = Assert.Throws<IconException>(() => IconReader.ReadFolder(_folder.Path));
        Assert.Equal(_folder.PathOf(file), error.File);
        Assert.Contains(message, error.Message);
    }

    [Fact]
    public void AtlasGrowsSoThatIconsNeverOverlap()
    {
        var random = new Random(1);
        var layout = AtlasLayout.Pack(Enumerable.Range(0, 900).Select(i => new Icon($"{i}", random.Next(40, 200), random.Next(40, 200), [], [])));

        var bounds = new Rectangle(0, 0, layout.Width, layout.Height);
        var regions = layout.Placements.Select(item => new Rectangle(item.X, item.Y, item.Icon.Width, item.Icon.Height)).ToList();
        Assert.Equal((4096, 900), (layout.Width, regions.Count));
        Assert.All(regions, region => Assert.True(bounds.Contains(region) && regions.Count(region.IntersectsWith) == 1));
    }

    private byte[] AddIcon(string file, int width, int height)
    {
        byte[] pixels = new byte[width * height * 4];
        new Random(width).NextBytes(pixels);
        _folder.Write(file, PngEncoder.Encode(pixels, width, height));
        return pixels;
    }
}
