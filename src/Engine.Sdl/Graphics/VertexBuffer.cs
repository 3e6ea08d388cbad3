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
        byte* offset = (byte*)null + ((long)first * sizeof(T));
        foreach (ref readonly var field in fields)
        {
            if (field.Type == VertexAttribPointerType.Int)
            {
                _gl.VertexAttribIPointer(location, field.Count, VertexAttribIType.Int, (uint)sizeof(T), offset);
            }
            else
            {
                _gl.VertexAttribPointer(location, field.Count, field.Type, field.Normalized, (uint)sizeof(T), offset);
            }

            _gl.EnableVertexAttribArray(location);
            _gl.VertexAttribDivisor(location, perInstance ? 1u : 0u);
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
