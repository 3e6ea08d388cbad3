namespace Engine;

/// <summary>Vertices that persist across frames. The device uploads them again only when the version changes.</summary>
public sealed class VertexList(int capacity = 64)
{
    private Vertex[] _items = new Vertex[capacity];

    public int Count { get; private set; }

    public int Version { get; private set; }

    public ReadOnlySpan<Vertex> Items => _items.AsSpan(0, Count);

    public void Clear()
    {
        Count = 0;
        Version++;
    }

    /// <summary>Appends uninitialised vertices and returns them for the caller to fill.</summary>
    public Span<Vertex> Add(int count)
    {
        int first = Count;
        Count += count;
        if (Count > _items.Length)
        {
            Array.Resize(ref _items, Math.Max(Count, _items.Length * 2));
        }

        Version++;
        return _items.AsSpan(first, count);
    }

    /// <summary>Returns a range to modify in place and increments the version.</summary>
    public Span<Vertex> Edit(int first, int count)
    {
        Version++;
        return _items.AsSpan(first, count);
    }
}
