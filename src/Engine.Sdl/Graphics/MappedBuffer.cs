using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A buffer that any thread can write while it is mapped. Only for software rendering, which has read it by the time a draw call returns.</summary>
internal sealed unsafe class MappedBuffer<T>
    where T : unmanaged
{
    private readonly GL _gl;
    private readonly BufferTargetARB _target;
    private readonly uint _id;
    private int _capacity;

    /// <summary>Binds the buffer, and attaches indices to the bound vertex array.</summary>
    public MappedBuffer(GL gl, BufferTargetARB target)
    {
        (_gl, _target, _id) = (gl, target, gl.GenBuffer());
        _gl.BindBuffer(_target, _id);
    }

    /// <summary>Null while the buffer isn't mapped.</summary>
    public T* Pointer { get; private set; }

    public void Map(int count)
    {
        _gl.BindBuffer(_target, _id);
        if (count > _capacity)
        {
            _capacity = (int)BitOperations.RoundUpToPowerOf2((uint)count);
            _gl.BufferData(_target, (nuint)_capacity * (nuint)sizeof(T), null, BufferUsageARB.StreamDraw);
        }

        Pointer = (T*)_gl.MapBufferRange(_target, 0, (nuint)count * (nuint)sizeof(T), MapBufferAccessMask.WriteBit | MapBufferAccessMask.UnsynchronizedBit);
    }

    public void Unmap()
    {
        _gl.BindBuffer(_target, _id);
        _gl.UnmapBuffer(_target);
        Pointer = null;
    }
}
