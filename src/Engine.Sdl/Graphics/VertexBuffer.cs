using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A GPU buffer of per-vertex or per-instance structs.</summary>
internal sealed unsafe class VertexBuffer<T> : GlResource
    where T : unmanaged
{
    private readonly GL _gl;
    private readonly uint _id;

    public VertexBuffer(GlContext graphics)
        : base(graphics)
    {
        _gl = graphics.Gl;
        _id = _gl.GenBuffer();
    }

    /// <summary>Sets up the attributes of the bound vertex array, one for each field of the struct.</summary>
    /// <param name="first">Index of the first struct to read.</param>
    /// <param name="perInstance">True to advance once per instance instead of once per vertex.</param>
    public void SetAttributes(uint location, ReadOnlySpan<VertexAttributeFormat> fields, int first = 0, bool perInstance = false)
    {
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _id);
        SetAttributes(_gl, location, fields, first, perInstance);
    }

    /// <summary>The same for the bound buffer.</summary>
    public static void SetAttributes(GL gl, uint location, ReadOnlySpan<VertexAttributeFormat> fields, int first = 0, bool perInstance = false)
    {
        byte* offset = (byte*)null + ((long)first * sizeof(T));
        foreach (ref readonly var field in fields)
        {
            if (field.Type == VertexAttribPointerType.Int)
            {
                gl.VertexAttribIPointer(location, field.Count, VertexAttribIType.Int, (uint)sizeof(T), offset);
            }
            else
            {
                gl.VertexAttribPointer(location, field.Count, field.Type, field.Normalized, (uint)sizeof(T), offset);
            }

            gl.EnableVertexAttribArray(location);
            gl.VertexAttribDivisor(location, perInstance ? 1u : 0u);
            location++;
            offset += field.Size;
        }
    }

    /// <summary>Replaces the contents. The old storage is orphaned, so draws that still read it cause no stall.</summary>
    public void Write(ReadOnlySpan<T> items, bool isDynamic)
    {
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _id);
        _gl.BufferData(BufferTargetARB.ArrayBuffer, items, isDynamic ? BufferUsageARB.StreamDraw : BufferUsageARB.StaticDraw);
    }

    public override void Delete() => _gl.DeleteBuffer(_id);
}
