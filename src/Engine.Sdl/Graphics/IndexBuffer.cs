using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A static buffer of 16-bit triangle indices.</summary>
internal sealed class IndexBuffer : GlResource
{
    private readonly GL _gl;
    private readonly uint _id;

    public IndexBuffer(GlContext graphics, ReadOnlySpan<ushort> indices)
        : base(graphics)
    {
        _gl = graphics.Gl;
        _id = _gl.GenBuffer();
        Count = indices.Length;
        _gl.BindVertexArray(0); // binding the buffer would otherwise change the bound vertex array
        Attach();
        _gl.BufferData(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    public int Count { get; }

    /// <summary>Attaches the indices to the bound vertex array.</summary>
    public void Attach() => _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _id);

    public override void Delete() => _gl.DeleteBuffer(_id);
}
