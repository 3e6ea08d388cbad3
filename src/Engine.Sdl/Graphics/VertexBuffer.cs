using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Structs on the graphics card that feed a vertex shader.</summary>
internal sealed unsafe class VertexBuffer<T> : GraphicsItem
    where T : unmanaged
{
    private readonly GL gl;
    private readonly uint id;

    public VertexBuffer(GraphicsCard card)
        : base(card)
    {
        gl = card.Gl;
        id = gl.GenBuffer();
    }

    /// <summary>Tell the bound vertex array where each field of the struct lies.</summary>
    /// <param name="first">The struct to begin with.</param>
    /// <param name="perFigure">One struct for each copy of a mesh, not for each corner.</param>
    public void Describe(uint location, ReadOnlySpan<VertexField> fields, int first = 0, bool perFigure = false)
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
            gl.VertexAttribDivisor(location, perFigure ? 1u : 0u);
            location++;
            offset += field.Size;
        }
    }

    /// <summary>Replace the whole content. The driver takes fresh memory, so nobody waits for a draw that still reads the old.</summary>
    public void Write(ReadOnlySpan<T> items, bool often)
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, id);
        gl.BufferData(BufferTargetARB.ArrayBuffer, items, often ? BufferUsageARB.StreamDraw : BufferUsageARB.StaticDraw);
    }

    public override void Delete() => gl.DeleteBuffer(id);
}
