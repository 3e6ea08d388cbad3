using System.Collections;

namespace Engine;

/// <summary>The children or components of an object: a read-only list that supports collection initialisers.</summary>
public sealed class ItemList<T> : IReadOnlyList<T>
    where T : SceneItem
{
    private readonly List<T> _items = [];

    public int Count => _items.Count;

    /// <summary>If set, added items are attached to this object.</summary>
    internal SceneObject? Owner { get; set; }

    public T this[int index] => _items[index];

    public void Add(T item)
    {
        if (Owner != null)
        {
            Owner.Add(item);
        }
        else
        {
            _items.Add(item);
        }
    }

    public List<T>.Enumerator GetEnumerator() => _items.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => _items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => _items.GetEnumerator();

    internal int IndexOf(T item) => _items.IndexOf(item);

    internal void Insert(int index, T item) => _items.Insert(index, item);

    internal void Remove(T item)
    {
        // Search from the end, where pooled objects are usually added and removed.
        int index = _items.LastIndexOf(item);
        if (index >= 0)
        {
            _items.RemoveAt(index);
        }
    }
}
