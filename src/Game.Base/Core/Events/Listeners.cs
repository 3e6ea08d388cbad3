using System.Buffers;

namespace Game.Core;

/// <summary>Behaves like a multicast delegate, which would copy its whole list whenever one of a road's hundreds of objects leaves.</summary>
internal sealed class Listeners<T>
    where T : Delegate
{
    private readonly List<T> _items = [];

    public int Count => _items.Count;

    public void Add(T listener) => _items.Add(listener);

    public void Remove(T listener)
    {
        if (_items.LastIndexOf(listener) is >= 0 and int index)
        {
            _items.RemoveAt(index);
        }
    }

    /// <summary>Calls those who listen now, whoever is added or removed meanwhile.</summary>
    public void Invoke<TValue>(TValue value, Action<T, TValue> call)
    {
        int count = _items.Count;
        var snapshot = ArrayPool<T>.Shared.Rent(count);
        _items.CopyTo(snapshot);
        for (int i = 0; i < count; i++)
        {
            call(snapshot[i], value);
        }

        ArrayPool<T>.Shared.Return(snapshot, clearArray: true);
    }
}
