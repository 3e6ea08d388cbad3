namespace LodBaker;

/// <summary>A rectangle of whole samples. Its right and bottom edge are not part of it.</summary>
internal readonly record struct SampleRect(int Left, int Top, int Right, int Bottom)
{
    public static readonly SampleRect Empty = new(int.MaxValue, int.MaxValue, int.MinValue, int.MinValue);

    public bool IsEmpty => Left >= Right || Top >= Bottom;

    public bool Overlaps(in SampleRect other) => Left < other.Right && Right > other.Left && Top < other.Bottom && Bottom > other.Top;

    public SampleRect Union(SampleRect other) => IsEmpty ? other : other.IsEmpty ? this :
        new(Math.Min(Left, other.Left), Math.Min(Top, other.Top), Math.Max(Right, other.Right), Math.Max(Bottom, other.Bottom));

    public SampleRect Intersect(SampleRect other) =>
        new(Math.Max(Left, other.Left), Math.Max(Top, other.Top), Math.Min(Right, other.Right), Math.Min(Bottom, other.Bottom));

    /// <summary>Extends the area to multiples of a size.</summary>
    public SampleRect AlignTo(int size) =>
        new(Left / size * size, Top / size * size, (Right + size - 1) / size * size, (Bottom + size - 1) / size * size);
}
