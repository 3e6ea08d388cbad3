/*
 * Owns a vertex array and leaves it bound after construction, so that attributes and indices set
 * next are recorded in it.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>An OpenGL vertex array object.</summary>
internal sealed class VertexArray : GlResource
{
    private readonly GL _gl;
    private readonly uint _id;

    public VertexArray(GlContext graphics)
        : base(graphics)
    {
        _gl = graphics.Gl;
        _id = _gl.GenVertexArray();
        Bind();
    }

    public void Bind() => _gl.BindVertexArray(_id);

    public override void Delete() => _gl.DeleteVertexArray(_id);
}
