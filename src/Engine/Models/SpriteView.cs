using System.Numerics;

namespace Engine;

/// <summary>A flat picture in the world.</summary>
public sealed class SpriteView : Component
{
    public Sprite? Sprite { get; set; }

    /// <summary>In metres.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    public Color Tint { get; set; } = Color.White;

    /// <summary>Higher ones are drawn over lower ones.</summary>
    public int Order { get; set; }

    /// <summary>Turn to the camera, instead of with its object.</summary>
    public bool FacesCamera { get; set; }
}
