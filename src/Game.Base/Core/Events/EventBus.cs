using System.Buffers;
using Engine;

namespace Game.Core;

public abstract class EventBusBase;

/// <summary>Dispatches events of one type to the registered bindings.</summary>
public sealed class EventBus<T> : EventBusBase
    where T : IEvent
{
    private readonly Dictionary<IEventBinding<T>, int> _slotByBinding = [];
    private readonly List<IEventBinding<T>?> _bindings = [];
    private readonly Stack<int> _freeSlots = [];

    public void Register(EventBinding<T> binding)
    {
        // Reuse the most recently freed slot.
        int slot = _freeSlots.TryPeek(out int free) ? free : _bindings.Count;
        if (!_slotByBinding.TryAdd(binding, slot))
        {
            return;
        }

        if (slot < _bindings.Count)
        {
            _freeSlots.Pop();
            _bindings[slot] = binding;
        }
        else
        {
            _bindings.Add(binding);
        }
    }

    public void Deregister(EventBinding<T> binding)
    {
        if (!_slotByBinding.Remove(binding, out int slot))
        {
            return;
        }

        _bindings[slot] = null;
        _freeSlots.Push(slot);
        if (_slotByBinding.Count == 0)
        {
            ResetSlots();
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

        var snapshot = ArrayPool<IEventBinding<T>?>.Shared.Rent(count);
        _bindings.CopyTo(snapshot);
        try
        {
            foreach (var binding in snapshot.AsSpan(0, count))
            {
                if (binding != null && _slotByBinding.ContainsKey(binding))
                {
                    binding.OnEvent?.Invoke(context);
                    binding.OnEventNoArgs?.Invoke();
                }
            }
        }
        finally
        {
            ArrayPool<IEventBinding<T>?>.Shared.Return(snapshot, clearArray: true);
        }
    }

    public void Clear()
    {
        Log.Trace($"Clearing {typeof(T).Name} bindings");
        _slotByBinding.Clear();
        ResetSlots();
    }

    private void ResetSlots()
    {
        _bindings.Clear();
        _freeSlots.Clear();
    }
}
