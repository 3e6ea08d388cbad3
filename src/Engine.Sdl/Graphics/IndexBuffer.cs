using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A static buffer of 16-bit triangle indices.</summary>
internal sealed class IndexBuffer : GraphicsItem
{
    private readonly GL gl;
    private readonly uint id;

    public IndexBuffer(GraphicsCard graphics, ReadOnlySpan<ushort> indices)
        : base(graphics)
    {
        gl = graphics.Gl;
        id = gl.GenBuffer();
        Count = indices.Length;
        gl.BindVertexArray(0); // binding the buffer would otherwise change the bound vertex array
        Attach();
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    public int Count { get; }

    /// <summary>Attaches the indices to the bound vertex array.</summary>
    public void Attach() => gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, id);

    public override void Delete() => gl.DeleteBuffer(id);
}
