using Silk.NET.OpenGL;

namespace Engine;

/// <summary>An OpenGL vertex array object.</summary>
internal sealed class VertexArray : GraphicsItem
{
    private readonly GL gl;
    private readonly uint id;

    public VertexArray(GraphicsCard graphics)
        : base(graphics)
    {
        gl = graphics.Gl;
        id = gl.GenVertexArray();
        Bind();
    }

    public void Bind() => gl.BindVertexArray(id);

    public override void Delete() => gl.DeleteVertexArray(id);
}
