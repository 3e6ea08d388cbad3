namespace AtlasPacker;

/// <param name="Pixels">RGBA with straight alpha, top row first.</param>
/// <param name="Border">Nine-slice border in pixels (left, top, right, bottom), or empty.</param>
public sealed record Icon(string Name, int Width, int Height, byte[] Pixels, int[] Border)
{
    public List<string> Aliases { get; } = [];
}
