using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A GPU buffer of per-vertex or per-instance structs.</summary>
internal sealed unsafe class VertexBuffer<T> : GraphicsItem
    where T : unmanaged
{
    private readonly GL gl;
    private readonly uint id;

    public VertexBuffer(GraphicsCard graphics)
        : base(graphics)
    {
        gl = graphics.Gl;
        id = gl.GenBuffer();
    }

    /// <summary>Sets up the attributes of the bound vertex array, one for each field of the struct.</summary>
    /// <param name="first">Index of the first struct to read.</param>
    /// <param name="perInstance">True to advance once per instance instead of once per vertex.</param>
    public void Describe(uint location, ReadOnlySpan<VertexField> fields, int first = 0, bool perInstance = false)
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, id);
        byte* offset = (byte*)null + ((long)first * sizeof(T));
        foreach (ref readonly var field in fields)
        {
            if (field.Type == VertexAttribPointerType.Int)
            {
                gl.VertexAttribIPointer(location, field.Count, VertexAttribIType.Int, (uint)sizeof(T), offset);
            }
            else
            {
                gl.VertexAttribPointer(location, field.Count, field.Type, field.IsFraction, (uint)sizeof(T), offset);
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
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, id);
        gl.BufferData(BufferTargetARB.ArrayBuffer, items, isDynamic ? BufferUsageARB.StreamDraw : BufferUsageARB.StaticDraw);
    }

    public override void Delete() => gl.DeleteBuffer(id);
}
