namespace Engine;

/// <summary>A growable list of structs with access by reference, refilled every frame without allocating.</summary>
public sealed class Batch<T>
    where T : struct
{
    private T[] items = new T[16];

    public int Count { get; private set; }

    public ReadOnlySpan<T> Items => items.AsSpan(0, Count);

    public ref T this[int index] => ref items[index];

    public void Clear() => Count = 0;

    public ref T Add()
    {
        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
        }

        items[Count] = default;
        return ref items[Count++];
    }

    /// <summary>Appends uninitialised items and returns them for the caller to fill.</summary>
    public Span<T> Add(int count)
    {
        while (Count + count > items.Length)
        {
            Array.Resize(ref items, items.Length * 2);
        }

        Count += count;
        return items.AsSpan(Count - count, count);
    }
}
