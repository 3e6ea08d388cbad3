using System.Numerics;

namespace Engine;

/// <summary>Draws a sprite in the world.</summary>
public sealed class SpriteView : WorldView
{
    public Sprite? Sprite { get; set; }

    /// <summary>In metres.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    public Color Tint { get; set; } = Color.White;

    /// <summary>Higher orders are drawn on top. Negative orders are drawn before transparent models.</summary>
    public int Order { get; set; }

    /// <summary>True to draw a billboard that ignores the object's rotation.</summary>
    public bool FacesCamera { get; set; }

    internal override void Draw(WorldRenderer renderer)
    {
        ref readonly var world = ref Object.WorldMatrix;
        var half = Size / 2;
        var (right, up) = FacesCamera
            ? (renderer.Right * half.X * Object.WorldScale.X, renderer.Up * half.Y * Object.WorldScale.Y)
            : (Vector3.TransformNormal(new(half.X, 0, 0), world), Vector3.TransformNormal(new(0, half.Y, 0), world));
        if (Sprite != null && Tint.A > 0 && renderer.Frustum.Intersects(world.Translation, right.Length() + up.Length()))
        {
            renderer.Add(Sprite, world.Translation, right, up, Tint.Packed, order: Order);
        }
    }
}
