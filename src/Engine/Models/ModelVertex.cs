using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A model's vertex. Colour and lighting are baked at load time, so drawing needs no normal and usually no texture.</summary>
/// <param name="Color">See <see cref="Engine.Color.Packed"/>. Textured models store only the lighting here.</param>
/// <param name="Bones">
/// Four bytes, lowest first: two bone indices, the second bone's weight (0 to 255), and the vertex's side of the model's
/// centre, used for stretching: x + 3y + 9z, each 0 (negative), 1 (centre) or 2 (positive).
/// </param>
/// <param name="TexCoord">The UV coordinate. Untextured models store the XY position within their bounds, from 0 to 1.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct ModelVertex(Vector3 Position, uint Color, uint Bones, Vector2 TexCoord);
