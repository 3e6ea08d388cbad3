using System.Collections;

namespace Engine;

/// <summary>The children or components of an object. Written as a collection in an initialiser, read as a list.</summary>
public sealed class ItemList<T> : IReadOnlyList<T>
    where T : SceneItem
{
    private readonly List<T> items = [];

    public int Count => items.Count;

    /// <summary>Set while the list belongs to an object: what is added then joins that object.</summary>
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
        // The last one goes most often: pooled things come and go at the end.
        int index = items.LastIndexOf(item);
        if (index >= 0)
        {
            items.RemoveAt(index);
        }
    }
}
