namespace Engine;

/// <summary>Corners that are kept from frame to frame. A device copies them anew only when the version changed.</summary>
public sealed class Corners
{
    private Corner[] items = new Corner[64];

    public int Count { get; private set; }

    public int Version { get; private set; }

    public ReadOnlySpan<Corner> Items => items.AsSpan(0, Count);

    public void Clear() => (Count, Version) = (0, Version + 1);

    /// <summary>Room for more at the end, to be written at once.</summary>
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

    /// <summary>Corners to change in place.</summary>
    public Span<Corner> Change(int first, int count)
    {
        Version++;
        return items.AsSpan(first, count);
    }
}
