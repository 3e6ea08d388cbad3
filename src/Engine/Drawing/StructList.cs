using System.Numerics;

namespace Engine;

/// <summary>A growable list of structs with access by reference, refilled every frame without allocating.</summary>
/// <param name="capacity">0 for lists that often stay empty.</param>
public sealed class StructList<T>(int capacity = StructList<T>.DefaultCapacity)
    where T : struct
{
    private const int DefaultCapacity = 16;

    private T[] _items = capacity == 0 ? [] : new T[capacity];

    public int Count { get; private set; }

    public ReadOnlySpan<T> Items => _items.AsSpan(0, Count);

    public ref T this[int index] => ref _items[index];

    public void Clear() => Count = 0;

    public void EnsureCapacity(int count)
    {
        if (count > _items.Length)
        {
            Array.Resize(ref _items, Math.Max(DefaultCapacity, (int)BitOperations.RoundUpToPowerOf2((uint)count)));
        }
    }

    public ref T Add()
    {
        EnsureCapacity(Count + 1);
        _items[Count] = default;
        return ref _items[Count++];
    }

    /// <summary>Appends uninitialised items and returns them for the caller to fill.</summary>
    public Span<T> Add(int count)
    {
        EnsureCapacity(Count + count);
        Count += count;
        return _items.AsSpan(Count - count, count);
    }
}
