using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <param name="Position">In clip space.</param>
/// <param name="Color">See <see cref="Engine.Color.Packed"/>.</param>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct ShadedVertex(Vector4 Position, uint Color);
