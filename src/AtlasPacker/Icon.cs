namespace AtlasPacker;

/// <param name="Pixels">RGBA with straight alpha, top row first.</param>
/// <param name="Border">Nine-slice border in pixels (left, top, right, bottom), or empty.</param>
public sealed record Icon(string Name, int Width, int Height, byte[] Pixels, int[] Border)
{
    /// <summary>Transparent pixels left around the visible ones, so that filtering still softens the outline.</summary>
    private const int Margin = 1;

    public List<string> Aliases { get; private init; } = [];

    /// <summary>What <see cref="Trim"/> has cut off (left, top, right, bottom), or empty.</summary>
    public int[] Trimmed { get; private init; } = [];

    /// <summary>Cuts off transparent edges in whole blocks. An icon with a border stays whole, since the border is measured from its edges.</summary>
    public Icon Trim()
    {
        int left = Width, top = Height, right = 0, bottom = 0;
        for (int i = 3; i < Pixels.Length; i += 4)
        {
            if (Pixels[i] > 0)
            {
                int x = i / 4 % Width, y = i / 4 / Width;
                (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), Math.Max(bottom, y + 1));
            }
        }

        if (Border.Length > 0 || right == 0)
        {
            return this;
        }

        const int Block = AtlasLayout.Block;
        (left, top) = (Math.Max(0, left - Margin) / Block * Block, Math.Max(0, top - Margin) / Block * Block);
        (right, bottom) = (Math.Min(Width, AtlasLayout.RoundUp(right + Margin)), Math.Min(Height, AtlasLayout.RoundUp(bottom + Margin)));
        byte[] pixels = [.. Enumerable.Range(top, bottom - top).SelectMany(y => new ArraySegment<byte>(Pixels, (y * Width + left) * 4, (right - left) * 4))];
        return new Icon(Name, right - left, bottom - top, pixels, Border) { Aliases = Aliases, Trimmed = [left, top, Width - right, Height - bottom] };
    }
}
