namespace Engine;

/// <summary>The field in which an item remembers its place in a list, so that it can leave at once. -1 while absent.</summary>
internal delegate ref int SlotOf<in T>(T item);

/// <summary>Things that come and go at any time, also while the list is gone through.</summary>
internal sealed class SlotList<T>(SlotOf<T> slotOf)
    where T : class
{
    private T?[] items = new T?[64];
    private int gaps;

    public int Count { get; private set; }

    /// <summary>Null where somebody left.</summary>
    public T? this[int index] => items[index];

    /// <summary>Put a thing in or take it out.</summary>
    public void Set(T item, bool belongs)
    {
        ref int slot = ref slotOf(item);
        if (belongs == slot >= 0)
        {
            return;
        }

        if (!belongs)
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

    /// <summary>Call all that are there now: who joins meanwhile has to wait for the next time. A fault ends only that one call.</summary>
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
            catch (Exception fault)
            {
                host.Report(fault);
            }
        }
    }

    /// <summary>Before going through the list, never during it.</summary>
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
