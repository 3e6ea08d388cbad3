using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A vertex of a sprite or glyph quad, on screen or in the world. A quad is four vertices in perimeter order.</summary>
/// <param name="Position">In canvas units on the screen, in metres in the world.</param>
/// <param name="TexCoord">In texture pixels.</param>
/// <param name="Color">See <see cref="Engine.Color.Packed"/>.</param>
/// <param name="SdfThreshold">For glyphs: the signed distance field value at the edge.</param>
/// <param name="SdfGradient">
/// For glyphs: the change of the distance field value per unit of position, used to antialias the edge. 0 for sprites.
/// </param>
[StructLayout(LayoutKind.Sequential)]
public record struct Vertex(Vector3 Position, Vector2 TexCoord, uint Color, float SdfThreshold = 0, float SdfGradient = 0);
