using System.Text.Json;

namespace AtlasPacker;

/// <summary>
/// Writes the atlas as the engine reads it. <c>ui.json</c> maps each name to [x, y, width, height], the nine-slice border
/// or four zeros, and the transparent edges that aren't stored; each of the two is left, top, right, bottom.
/// </summary>
public static class AtlasWriter
{
    public static void Write(IEnumerable<Icon> icons, string folder)
    {
        var layout = AtlasLayout.Pack(icons.Select(static icon => icon.Trim()));
        byte[] pixels = new byte[layout.Width * layout.Height * 4];
        var regions = new SortedDictionary<string, int[]>(StringComparer.Ordinal);
        foreach (var (icon, x, y) in layout.Placements)
        {
            int stride = icon.Width * 4;
            for (int row = 0; row < icon.Height; row++)
            {
                Array.Copy(icon.Pixels, row * stride, pixels, ((y + row) * layout.Width + x) * 4, stride);
            }

            int[] border = icon.Border.Length > 0 ? icon.Border : new int[4];
            foreach (string name in icon.Aliases.Prepend(icon.Name))
            {
                regions.Add(name, [x, y, icon.Width, icon.Height, .. border, .. icon.Trimmed]);
            }
        }

        // The index is written last, so an interrupted run leaves it out of date and the next build packs again.
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(Path.Combine(folder, "ui.png"), PngEncoder.Encode(pixels, layout.Width, layout.Height));
        File.WriteAllText(Path.Combine(folder, "ui.json"), JsonSerializer.Serialize(regions));
    }
}
