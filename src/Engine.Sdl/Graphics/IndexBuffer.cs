using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Tells which corners form triangles, three numbers for each.</summary>
internal sealed class IndexBuffer : GraphicsItem
{
    private readonly GL gl;
    private readonly uint id;

    public IndexBuffer(GraphicsCard card, ReadOnlySpan<ushort> indices)
        : base(card)
    {
        gl = card.Gl;
        id = gl.GenBuffer();
        Count = indices.Length;
        gl.BindVertexArray(0); // binding the buffer would otherwise change the bound vertex array
        Attach();
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    public int Count { get; }

    /// <summary>Make the bound vertex array use these indices.</summary>
    public void Attach() => gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, id);

    public override void Delete() => gl.DeleteBuffer(id);
}
