namespace Engine;

/// <summary>What remembers its place in a <see cref="SlotList{T}"/>, so that it can leave at once. -1 while absent.</summary>
internal interface ISlotted
{
    int Slot { get; set; }
}

/// <summary>Things that come and go at any time, also while the list is gone through: by index, skipping the gaps.</summary>
internal sealed class SlotList<T>
    where T : class, ISlotted
{
    private T?[] items = new T?[64];
    private int gaps;

    public int Count { get; private set; }

    public T? this[int index] => items[index];

    /// <summary>Put a thing in or take it out.</summary>
    public void Set(T item, bool belongs)
    {
        if (belongs == item.Slot >= 0)
        {
            return;
        }

        if (!belongs)
        {
            items[item.Slot] = null;
            item.Slot = -1;
            gaps++;
            return;
        }

        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
        }

        item.Slot = Count;
        items[Count++] = item;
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
                item.Slot = kept;
                items[kept++] = item;
            }
        }

        Array.Clear(items, kept, Count - kept);
        (Count, gaps) = (kept, 0);
    }
}
