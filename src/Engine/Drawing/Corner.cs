using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A corner of a flat picture or letter, on the screen or in the world. Four make a rectangle: they go round it.</summary>
/// <param name="Position">In canvas units on the screen, in metres in the world.</param>
/// <param name="Place">In pixels of the picture.</param>
/// <param name="Color">See <see cref="Engine.Color.Packed"/>.</param>
/// <param name="Limit">For letters, whose pictures hold distances to their outline: up to which value the colour reaches.</param>
/// <param name="Softness">
/// For letters: how far the value falls within one unit of the position's, so that the device can draw a sharp edge. 0 for pictures.
/// </param>
[StructLayout(LayoutKind.Sequential)]
public record struct Corner(Vector3 Position, Vector2 Place, uint Color, float Limit = 0, float Softness = 0);
