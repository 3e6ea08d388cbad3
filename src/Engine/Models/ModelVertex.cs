using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A corner of a model. Colour and light are worked out once, when it is read, so that drawing needs neither texture nor normal.</summary>
/// <param name="Color">See <see cref="Engine.Color.Packed"/>.</param>
/// <param name="Bones">Two bones and the share of the second, 0 to 255, in the three lowest bytes.</param>
/// <param name="Surface">Its place on the surface, for models whose surface repeats or fills.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct ModelVertex(Vector3 Position, uint Color, uint Bones, Vector2 Surface);
