using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>An array of values that shaders read with texelFetch, and that any thread can write while it is mapped. Only for software rendering, which copies nothing.</summary>
internal sealed unsafe class MappedTexture<T>
    where T : unmanaged
{
    private readonly GL _gl;
    private readonly uint _buffer, _texture;
    private int _capacity;

    public MappedTexture(GL gl, SizedInternalFormat format)
    {
        (_gl, _buffer, _texture) = (gl, gl.GenBuffer(), gl.GenTexture());
        _gl.BindBuffer(BufferTargetARB.TextureBuffer, _buffer);
        Bind();
        _gl.TexBuffer(TextureTarget.TextureBuffer, format, _buffer);
    }

    /// <summary>Null while the buffer isn't mapped.</summary>
    public T* Pointer { get; private set; }

    /// <summary>The driver must no longer read the previous contents.</summary>
    public void Map(int count)
    {
        _gl.BindBuffer(BufferTargetARB.TextureBuffer, _buffer);
        if (count > _capacity)
        {
            _capacity = (int)BitOperations.RoundUpToPowerOf2((uint)count);
            _gl.BufferData(BufferTargetARB.TextureBuffer, (nuint)_capacity * (nuint)sizeof(T), null, BufferUsageARB.StreamDraw);
        }

        Pointer = (T*)_gl.MapBufferRange(BufferTargetARB.TextureBuffer, 0, (nuint)count * (nuint)sizeof(T), MapBufferAccessMask.WriteBit | MapBufferAccessMask.UnsynchronizedBit);
    }

    public void Unmap()
    {
        _gl.BindBuffer(BufferTargetARB.TextureBuffer, _buffer);
        _gl.UnmapBuffer(BufferTargetARB.TextureBuffer);
        Pointer = null;
    }

    public void Bind() => _gl.BindTexture(TextureTarget.TextureBuffer, _texture);
}
