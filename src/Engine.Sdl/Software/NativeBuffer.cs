using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Reserves space for many structs. It counts as used memory only where they are written.</summary>
internal sealed unsafe class NativeBuffer<T>
    where T : unmanaged
{
    private int _capacity;

    ~NativeBuffer() => NativeMemory.Free(Items);

    public T* Items { get; private set; }

    /// <summary>Loses the contents if it has to grow.</summary>
    public void EnsureCapacity(int count)
    {
        if (count > _capacity)
        {
            _capacity = (int)BitOperations.RoundUpToPowerOf2((uint)count);
            NativeMemory.Free(Items);
            Items = (T*)NativeMemory.Alloc((nuint)_capacity, (nuint)sizeof(T));
        }
    }
}
