namespace Engine;

/// <summary>Returns the field in which an item stores its list index (-1 if absent), for O(1) removal.</summary>
internal delegate ref int SlotOf<in T>(T item);

/// <summary>An ordered list that allows adding and removing items during iteration.</summary>
internal sealed class SlotList<T>(SlotOf<T> slotOf)
    where T : class
{
    private T?[] items = new T?[64];
    private int gaps;

    public int Count { get; private set; }

    /// <summary>Null for the slot of a removed item.</summary>
    public T? this[int index] => items[index];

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
            items[slot] = null;
            slot = -1;
            gaps++;
            return;
        }

        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
        }

        slot = Count;
        items[Count++] = item;
    }

    /// <summary>
    /// Visits the current items; items added meanwhile wait for the next pass. An exception is reported and the pass continues.
    /// </summary>
    public void Run(Host host, Action<T> call)
    {
        CloseGaps();
        for (int next = 0, end = Count; next < end;)
        {
            try
            {
                while (next < end)
                {
                    if (items[next++] is { } item)
                    {
                        call(item);
                    }
                }
            }
            catch (Exception exception)
            {
                host.Report(exception);
            }
        }
    }

    /// <summary>Removes empty slots. Must not be called during iteration.</summary>
    public void CloseGaps()
    {
        if (gaps == 0)
        {
            return;
        }

        int kept = 0;
        for (int i = 0; i < Count; i++)
        {
            if (items[i] is { } item)
            {
                slotOf(item) = kept;
                items[kept++] = item;
            }
        }

        Array.Clear(items, kept, Count - kept);
        (Count, gaps) = (kept, 0);
    }
}
