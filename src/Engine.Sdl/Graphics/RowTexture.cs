/*
 * Exposes a buffer to shaders as a buffer texture, one texel per Vector4. Write replaces the whole
 * contents; Bind selects the texture for drawing.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>An array of vec4 values that vertex shaders read with texelFetch.</summary>
internal sealed class RowTexture
{
    private readonly GL gl;
    private readonly uint buffer, texture;

    public RowTexture(GL gl)
    {
        this.gl = gl;
        (buffer, texture) = (gl.GenBuffer(), gl.GenTexture());
        // A generated name becomes a buffer object only when first bound, which TexBuffer below
        // requires.
        Write([Vector4.Zero]);
        Bind();
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, buffer);
    }

    public void Write(ReadOnlySpan<Vector4> rows)
    {
        gl.BindBuffer(BufferTargetARB.TextureBuffer, buffer);
        gl.BufferData(BufferTargetARB.TextureBuffer, rows, BufferUsageARB.StreamDraw);
    }

    public void Bind() => gl.BindTexture(TextureTarget.TextureBuffer, texture);
}
