/*
 * Keeps bindings in numbered slots, with a dictionary from binding to slot and a stack of freed
 * slots; the three must change together. Register fills a freed slot or appends, and Deregister
 * leaves a null so that other bindings keep their numbers. Raise walks a rented copy, so handlers
 * may register, deregister or raise again meanwhile.
 */
using System.Buffers;
using Engine;

namespace Game;

public abstract class EventBusBase;

/// <summary>Dispatches events of one type to the registered bindings.</summary>
public sealed class EventBus<T> : EventBusBase
    where T : IEvent
{
    private readonly Dictionary<IEventBinding<T>, int> _placeOf = [];
    private readonly List<IEventBinding<T>?> _bindings = [];
    private readonly Stack<int> _freePlaces = [];

    public void Register(EventBinding<T> binding)
    {
        // Reuse the most recently freed slot.
        int slot = _freePlaces.TryPeek(out int free) ? free : _bindings.Count;
        // A duplicate leaves here with the free slot only peeked at, not popped, so the stack
        // stays right.
        if (!_placeOf.TryAdd(binding, slot))
        {
            return;
        }

        if (slot < _bindings.Count)
        {
            _freePlaces.Pop();
            _bindings[slot] = binding;
        }
        else
        {
            _bindings.Add(binding);
        }
    }

    public void Deregister(EventBinding<T> binding)
    {
        if (!_placeOf.Remove(binding, out int slot))
        {
            return;
        }

        _bindings[slot] = null;
        _freePlaces.Push(slot);
        if (_placeOf.Count == 0)
        {
            Empty();
        }
    }

    /// <summary>Bindings removed during dispatch are skipped; bindings added during dispatch start with the next event.</summary>
    public void Raise(T context)
    {
        int count = _bindings.Count;
        if (count == 0)
        {
            return;
        }

        // The rented array can be longer than count, hence the span below.
        var snapshot = ArrayPool<IEventBinding<T>?>.Shared.Rent(count);
        _bindings.CopyTo(snapshot);
        try
        {
            foreach (var binding in snapshot.AsSpan(0, count))
            {
                // A binding removed and registered again during the dispatch passes this check and
                // is still called.
                if (binding != null && _placeOf.ContainsKey(binding))
                {
                    binding.OnEvent?.Invoke(context);
                    binding.OnEventNoArgs?.Invoke();
                }
            }
        }
        finally
        {
            // Runs even when a handler throws, which ends the dispatch. Clearing keeps the pool
            // from holding on to bindings.
            ArrayPool<IEventBinding<T>?>.Shared.Return(snapshot, clearArray: true);
        }
    }

    public void Clear()
    {
        Log.Write($"Clearing {typeof(T).Name} bindings");
        _placeOf.Clear();
        Empty();
    }

    private void Empty()
    {
        _bindings.Clear();
        _freePlaces.Clear();
    }
}
