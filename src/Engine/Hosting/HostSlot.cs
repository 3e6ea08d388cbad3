using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A variable of which every host has its own; null until it is set. Keep it in a static readonly field: slots are never reused.</summary>
public sealed class HostSlot<T>
    where T : class
{
    private readonly int _index = Host.ReserveSlot();

    /// <summary>The current host's value. Cheap enough for code that runs thousands of times a frame.</summary>
    public T? Value
    {
        get
        {
            var slots = Host.Current.Slots;
            return _index < slots.Length ? Unsafe.As<T?>(slots[_index]) : null;
        }
        set => Host.Current.SetSlot(_index, value);
    }
}
