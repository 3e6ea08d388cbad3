using Engine;
using Game.Ui;

namespace Game.Extras;

/// <summary>More of <see cref="RectTransformUtils"/>.</summary>
public static class RectTransformExtras
{
    /// <summary>The quadrant of the canvas that contains the element.</summary>
    public static GridCorner GetClosestCorner(this Element element, Element canvas)
    {
        var position = element.WorldPosition;
        var center = canvas.WorldPosition;
        return (GridCorner)((position.Y <= center.Y ? 2 : 0) + (position.X > center.X ? 1 : 0));
    }

    public static void CopyRectPropertiesFrom(this Element? target, Element? source)
    {
        if (target.IsAlive() && source.IsAlive())
        {
            target.Anchor = source.Anchor;
            target.Size = source.Size;
            target.Position = source.Position;
            target.LocalRotation = source.LocalRotation;
            target.LocalScale = source.LocalScale;
        }
    }
}
