using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Remembers which buffers feed a drawing.</summary>
internal sealed class VertexArray : GraphicsItem
{
    private readonly GL gl;
    private readonly uint id;

    public VertexArray(GraphicsCard card)
        : base(card)
    {
        gl = card.Gl;
        id = gl.GenVertexArray();
        Bind();
    }

    public void Bind() => gl.BindVertexArray(id);

    public override void Delete() => gl.DeleteVertexArray(id);
}
