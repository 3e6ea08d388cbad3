using System.Numerics;

namespace Engine;

/// <summary>A flat picture in the world.</summary>
public sealed class SpriteView : WorldView
{
    public Sprite? Sprite { get; set; }

    /// <summary>In metres.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    public Color Tint { get; set; } = Color.White;

    /// <summary>Higher ones are drawn over lower ones, those below 0 under all that is translucent.</summary>
    public int Order { get; set; }

    /// <summary>Turn to the camera, instead of with its object.</summary>
    public bool FacesCamera { get; set; }

    internal override void Draw(WorldPainter painter)
    {
        ref readonly var world = ref Object.World;
        var half = Size / 2;
        var (right, up) = FacesCamera
            ? (painter.Right * half.X * Object.WorldScale.X, painter.Up * half.Y * Object.WorldScale.Y)
            : (Vector3.TransformNormal(new(half.X, 0, 0), world), Vector3.TransformNormal(new(0, half.Y, 0), world));
        if (Sprite != null && Tint.A > 0 && painter.Sees(world.Translation, right.Length() + up.Length()))
        {
            painter.Add(Sprite, world.Translation, right, up, Tint.Packed, order: Order);
        }
    }
}
