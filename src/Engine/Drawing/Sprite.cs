using System.Numerics;

namespace Engine;

/// <summary>A named part of a picture. What its borders cut off keeps its shape when the rest is stretched.</summary>
/// <param name="Place">In pixels, from the picture's top left.</param>
/// <param name="Borders">Left, top, right, bottom.</param>
public sealed record Sprite(string Name, Picture Picture, Area Place, Vector4 Borders = default)
{
    public Vector2 Size => Place.Size;
}
