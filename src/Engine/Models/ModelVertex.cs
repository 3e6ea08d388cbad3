using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A corner of a model. Colour and light are worked out once, when it is read, so that drawing needs neither texture nor normal.</summary>
/// <param name="Color">See <see cref="Engine.Color.Packed"/>. For models with a picture it is the light alone.</param>
/// <param name="Bones">
/// Four bytes, lowest first: two bones, the share of the second (0 to 255), and on which side of the model's middle
/// the corner lies: x + 3 y + 9 z, each 0 (low), 1 (in the middle) or 2 (high).
/// </param>
/// <param name="Surface">Its place in the model's picture. Without one: across the model, from 0 to 1, and up.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct ModelVertex(Vector3 Position, uint Color, uint Bones, Vector2 Surface);
