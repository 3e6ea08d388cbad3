/*
 * Pairs a buffer, which holds the data, with a texture, through which shaders see it. The
 * constructor links the two once; after that, Write replaces the data and Bind selects the texture
 * for drawing.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>An array of vec4 values that vertex shaders read with texelFetch.</summary>
internal sealed class BufferTexture
{
    private readonly GL _gl;
    private readonly uint _buffer, _texture;

    public BufferTexture(GL gl)
    {
        _gl = gl;
        _buffer = gl.GenBuffer();
        _texture = gl.GenTexture();
        // Gives the buffer storage before it is attached to the texture.
        Write([Vector4.Zero]);
        Bind();
        // Applies to the texture bound just before. The link is to the buffer itself, so it
        // outlasts later writes.
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, _buffer);
    }

    public void Write(ReadOnlySpan<Vector4> rows)
    {
        _gl.BindBuffer(BufferTargetARB.TextureBuffer, _buffer);
        // Reallocates the whole storage, so the number of rows may differ from one write to the
        // next.
        _gl.BufferData(BufferTargetARB.TextureBuffer, rows, BufferUsageARB.StreamDraw);
    }

    public void Bind() => _gl.BindTexture(TextureTarget.TextureBuffer, _texture);
}
