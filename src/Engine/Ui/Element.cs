using System.Numerics;

namespace Engine;

/// <summary>A thing on the screen: a rectangle that is tied to its parent's.</summary>
public partial class Element : SceneObject
{
    /// <summary>
    /// Write what it shows, in its own space with the pivot at 0. Called when <see cref="MarkLook"/> was, not each frame:
    /// place, scale, turn and <see cref="Alpha"/> are applied by the canvas.
    /// </summary>
    protected virtual void Paint(Painter painter) { }

    /// <summary>What it shows has changed: have it painted again before the next frame.</summary>
    protected void MarkLook() { }

    /// <summary>The size that it would like to have, for layouts. Texts answer by their letters.</summary>
    /// <param name="width">The width it will have, when that is known and the height is asked for.</param>
    protected virtual Vector2 NaturalSize(float? width) => Vector2.Zero;
}
