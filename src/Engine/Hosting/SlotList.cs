namespace Engine;

/// <summary>Returns the field in which an item stores its list index (-1 if absent), for O(1) removal.</summary>
internal delegate ref int SlotAccessor<in T>(T item);

/// <summary>An ordered list that allows adding and removing items during iteration.</summary>
internal sealed class SlotList<T>(SlotAccessor<T> slotOf)
    where T : class
{
    private T?[] _items = new T?[1024];
    private int _gaps;

    public int Count { get; private set; }

    /// <summary>Null for the slot of a removed item.</summary>
    public T? this[int index] => _items[index];

    /// <summary>Adds or removes an item.</summary>
    public void Set(T item, bool isMember)
    {
        ref int slot = ref slotOf(item);
        if (isMember == slot >= 0)
        {
            return;
        }

        if (!isMember)
        {
            _items[slot] = null;
            slot = -1;
            _gaps++;
            return;
        }

        if (Count == _items.Length)
        {
            Array.Resize(ref _items, Count * 2);
        }

        slot = Count;
        _items[Count++] = item;
    }

    /// <summary>
    /// Visits the current items; items added meanwhile wait for the next pass. An exception is reported and the pass continues.
    /// </summary>
    public void ForEach(Host host, Action<T> call)
    {
        Compact();
        for (int next = 0, end = Count; next < end;)
        {
            try
            {
                while (next < end)
                {
                    if (_items[next++] is { } item)
                    {
                        call(item);
                    }
                }
            }
            catch (Exception exception)
            {
                host.ReportError(exception);
            }
        }
    }

    /// <summary>
    /// Removes the empty slots once they are a quarter of the list, or before they could make it grow.
    /// Must not be called during iteration.
    /// </summary>
    public void Compact()
    {
        if (_gaps == 0 || (_gaps * 4 <= Count && Count < _items.Length - _items.Length / 8))
        {
            return;
        }

        int kept = 0;
        for (int i = 0; i < Count; i++)
        {
            if (_items[i] is { } item)
            {
                slotOf(item) = kept;
                _items[kept++] = item;
            }
        }

        Array.Clear(_items, kept, Count - kept);
        Count = kept;
        _gaps = 0;
    }
}
