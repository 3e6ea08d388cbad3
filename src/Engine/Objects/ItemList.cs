using System.Collections;

namespace Engine;

/// <summary>The children or components of an object: a read-only list that supports collection initialisers.</summary>
public sealed class ItemList<T> : IReadOnlyList<T>
    where T : SceneItem
{
    private readonly List<T> items = [];

    public int Count => items.Count;

    /// <summary>If set, added items are attached to this object.</summary>
    internal SceneObject? Owner { get; set; }

    public T this[int index] => items[index];

    public void Add(T item)
    {
        if (Owner != null)
        {
            Owner.Add(item);
        }
        else
        {
            items.Add(item);
        }
    }

    public List<T>.Enumerator GetEnumerator() => items.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => items.GetEnumerator();

    internal int IndexOf(T item) => items.IndexOf(item);

    internal void Insert(int index, T item) => items.Insert(index, item);

    internal void Remove(T item)
    {
        // Search from the end, where pooled objects are usually added and removed.
        int index = items.LastIndexOf(item);
        if (index >= 0)
        {
            items.RemoveAt(index);
        }
    }
}
