using System.Text.Json;

namespace AtlasPacker;

/// <summary>
/// Writes the atlas as the engine reads it. <c>ui.json</c> maps each name to [x, y, width, height], followed by the
/// nine-slice border if there is one.
/// </summary>
public static class AtlasWriter
{
    public static void Write(IEnumerable<Icon> icons, string folder)
    {
        var layout = AtlasLayout.Pack(icons);
        byte[] pixels = new byte[layout.Width * layout.Height * 4];
        var regions = new SortedDictionary<string, int[]>(StringComparer.Ordinal);
        foreach (var (icon, x, y) in layout.Placements)
        {
            int stride = icon.Width * 4;
            for (int row = 0; row < icon.Height; row++)
            {
                Array.Copy(icon.Pixels, row * stride, pixels, ((y + row) * layout.Width + x) * 4, stride);
            }

            foreach (string name in icon.Aliases.Prepend(icon.Name))
            {
                regions.Add(name, [x, y, icon.Width, icon.Height, .. icon.Border]);
            }
        }

        // The index is written last, so an interrupted run leaves it out of date and the next build packs again.
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(Path.Combine(folder, "ui.png"), PngEncoder.Encode(pixels, layout.Width, layout.Height));
        File.WriteAllText(Path.Combine(folder, "ui.json"), JsonSerializer.Serialize(regions));
    }
}
