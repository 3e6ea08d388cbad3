using Silk.NET.OpenGL;

namespace Engine;

internal readonly record struct VertexAttributeFormat(int Count, VertexAttribPointerType Type, bool Normalized = false)
{
    /// <summary>An integer attribute that is not converted to float.</summary>
    public static readonly VertexAttributeFormat Int = new(1, VertexAttribPointerType.Int);

    /// <summary>Four bytes, normalised to the range 0 to 1.</summary>
    public static readonly VertexAttributeFormat Color = new(4, VertexAttribPointerType.UnsignedByte, true);

    /// <summary>Four bytes, read as floats from 0 to 255.</summary>
    public static readonly VertexAttributeFormat Bytes = new(4, VertexAttribPointerType.UnsignedByte);

    public int Size => Count * (Type == VertexAttribPointerType.UnsignedByte ? 1 : 4);

    public static VertexAttributeFormat Floats(int count) => new(count, VertexAttribPointerType.Float);
}
