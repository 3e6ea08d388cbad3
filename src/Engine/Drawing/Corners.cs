namespace Engine;

/// <summary>Vertices that persist across frames. The device uploads them again only when the version changes.</summary>
public sealed class Corners
{
    private Corner[] items = new Corner[64];

    public int Count { get; private set; }

    public int Version { get; private set; }

    public ReadOnlySpan<Corner> Items => items.AsSpan(0, Count);

    public void Clear() => (Count, Version) = (0, Version + 1);

    /// <summary>Appends uninitialised vertices and returns them for the caller to fill.</summary>
    public Span<Corner> Add(int count)
    {
        int first = Count;
        Count += count;
        if (Count > items.Length)
        {
            Array.Resize(ref items, Math.Max(Count, items.Length * 2));
        }

        Version++;
        return items.AsSpan(first, count);
    }

    /// <summary>Returns a range to modify in place and increments the version.</summary>
    public Span<Corner> Change(int first, int count)
    {
        Version++;
        return items.AsSpan(first, count);
    }
}
