namespace AtlasPacker;

/// <summary>The size of an atlas and the position of each icon in it, found by shelf packing.</summary>
public sealed record AtlasLayout(int Width, int Height, IReadOnlyList<(Icon Icon, int X, int Y)> Placements)
{
    private const int MinWidth = 2048;

    // Transparent pixels between icons, so that filtering and mipmaps don't bleed into a neighbour.
    private const int Padding = 4;

    // The engine appends rows for glyphs. With this ratio the texture stays within twice its width: 4096, then 8192.
    private const float MaxHeightPerWidth = 1.6f;

    /// <summary>Doubles the width until all icons fit.</summary>
    public static AtlasLayout Pack(IEnumerable<Icon> icons)
    {
        var tallestFirst = icons.OrderByDescending(icon => icon.Height).ThenByDescending(icon => icon.Width)
            .ThenBy(icon => icon.Name, StringComparer.Ordinal).ToList();
        for (int width = MinWidth; ; width *= 2)
        {
            var layout = PackShelves(tallestFirst, width);
            if (layout.Height <= width * MaxHeightPerWidth && tallestFirst.All(icon => icon.Width + Padding <= width))
            {
                return layout;
            }
        }
    }

    private static AtlasLayout PackShelves(List<Icon> tallestFirst, int width)
    {
        var placements = new List<(Icon, int, int)>();
        var shelves = new List<(int NextX, int Y)>();
        int height = 0;
        foreach (var icon in tallestFirst)
        {
            int index = shelves.FindIndex(shelf => shelf.NextX + icon.Width + Padding <= width);
            if (index < 0)
            {
                index = shelves.Count;
                shelves.Add((0, height));
                height += icon.Height + Padding;
            }

            var (x, y) = shelves[index];
            placements.Add((icon, x, y));
            shelves[index] = (x + icon.Width + Padding, y);
        }

        return new AtlasLayout(width, (height + 3) / 4 * 4, placements); // whole texels in the smallest mip level
    }
}
