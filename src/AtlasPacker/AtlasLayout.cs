using System.Drawing;

namespace AtlasPacker;

/// <summary>The size of an atlas and the position of each icon in it.</summary>
public sealed record AtlasLayout(int Width, int Height, IReadOnlyList<(Icon Icon, int X, int Y)> Placements)
{
    /// <summary>
    /// The side of the pixels that one texel of the smallest mip level covers. Everything starts at a multiple of it, so that
    /// an icon looks the same wherever it is packed.
    /// </summary>
    public const int Block = 4;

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
            if (tallestFirst.All(icon => SizeOf(icon).Width <= width) && Pack(tallestFirst, width) is var layout && layout.Height <= width * MaxHeightPerWidth)
            {
                return layout;
            }
        }
    }

    private static AtlasLayout Pack(List<Icon> tallestFirst, int width)
    {
        var placements = new List<(Icon, int, int)>();
        var gaps = new List<Rectangle> { new(0, 0, width, int.MaxValue) }; // as large as possible, so they overlap
        int height = 0;
        foreach (var icon in tallestFirst)
        {
            var size = SizeOf(icon);
            var gap = gaps.Where(gap => gap.Width >= size.Width && gap.Height >= size.Height).MinBy(static gap => (gap.Y, gap.Width, gap.X));
            placements.Add((icon, gap.X, gap.Y));
            height = Math.Max(height, gap.Y + size.Height);
            gaps = Cut(gaps, new Rectangle(gap.Location, size));
        }

        return new AtlasLayout(width, height, placements);
    }

    private static Size SizeOf(Icon icon) => new(RoundUp(icon.Width + Padding), RoundUp(icon.Height + Padding));

    internal static int RoundUp(int pixels) => (pixels + Block - 1) / Block * Block;

    /// <summary>What remains of the gaps around an area that is now taken.</summary>
    private static List<Rectangle> Cut(List<Rectangle> gaps, Rectangle taken)
    {
        var (hit, left) = (gaps.FindAll(taken.IntersectsWith), gaps.FindAll(gap => !taken.IntersectsWith(gap)));
        var pieces = hit.SelectMany(gap => new[]
        {
            Rectangle.FromLTRB(gap.Left, gap.Top, taken.Left, gap.Bottom),
            Rectangle.FromLTRB(taken.Right, gap.Top, gap.Right, gap.Bottom),
            Rectangle.FromLTRB(gap.Left, gap.Top, gap.Right, taken.Top),
            Rectangle.FromLTRB(gap.Left, taken.Bottom, gap.Right, gap.Bottom),
        }).Where(static piece => piece is { Width: > 0, Height: > 0 }).Distinct().ToList();
        left.AddRange(pieces.Where(piece => !left.Concat(pieces).Any(other => other != piece && other.Contains(piece))));
        return left;
    }
}
