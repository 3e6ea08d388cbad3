namespace Engine;

/// <summary>A growable list of structs with access by reference, refilled every frame without allocating.</summary>
public sealed class StructList<T>
    where T : struct
{
    private T[] _items = new T[16];

    public int Count { get; private set; }

    public ReadOnlySpan<T> Items => _items.AsSpan(0, Count);

    public ref T this[int index] => ref _items[index];

    public void Clear() => Count = 0;

    public void EnsureCapacity(int capacity)
    {
        if (capacity > _items.Length)
        {
            Array.Resize(ref _items, capacity);
        }
    }

    public ref T Add()
    {
        if (Count == _items.Length)
        {
            Array.Resize(ref _items, Count * 2);
        }

        _items[Count] = default;
        return ref _items[Count++];
    }

    /// <summary>Appends uninitialised items and returns them for the caller to fill.</summary>
    public Span<T> Add(int count)
    {
        while (Count + count > _items.Length)
        {
            Array.Resize(ref _items, _items.Length * 2);
        }

        Count += count;
        return _items.AsSpan(Count - count, count);
    }
}
