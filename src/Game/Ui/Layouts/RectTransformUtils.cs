/*
 * Adjusts anchors, pivots and offsets of an existing element through chainable calls that change
 * and return that same element. Offsets are given as insets from the anchored edges, so right and
 * top are negated when stored. Two further helpers find an element's quarter of a canvas and copy
 * a rectangle from one element to another.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Sets rectangles of elements that stand already; new ones are made in their place.</summary>
public static class RectTransformUtils
{
    public static T WithAnchor<T>(this T element, Vector2 anchorMin, Vector2 anchorMax)
        where T : Element
    {
        (element.AnchorMin, element.AnchorMax) = (anchorMin, anchorMax);
        return element;
    }

    public static T WithPivot<T>(this T element, Vector2 pivot)
        where T : Element
    {
        element.Pivot = pivot;
        return element;
    }

    public static T WithOffset<T>(this T element, float left, float right, float top, float bottom)
        where T : Element =>
        element.WithOffsetHorizontal(left, right).WithOffsetVertical(top, bottom);

    public static T WithOffset<T>(this T element, float uniformOffset)
        where T : Element =>
        element.WithOffset(uniformOffset, uniformOffset, uniformOffset, uniformOffset);

    /// <summary>
    /// Left 10 and right 20 are stored as X 10 and -20; negative values reach past the anchors. Y
    /// stays as it was.
    /// </summary>
    public static T WithOffsetHorizontal<T>(this T element, float left, float right)
        where T : Element
    {
        (element.OffsetMin, element.OffsetMax) = (element.OffsetMin with { X = left }, element.OffsetMax with { X = -right });
        return element;
    }

    public static T WithOffsetVertical<T>(this T element, float top, float bottom)
        where T : Element
    {
        (element.OffsetMin, element.OffsetMax) = (element.OffsetMin with { Y = bottom }, element.OffsetMax with { Y = -top });
        return element;
    }

    /// <summary>Fill the parent.</summary>
    public static T ScaleToFitInParent<T>(this T element)
        where T : Element =>
        element.WithAnchor(Vector2.Zero, Vector2.One).WithOffset(0);

    /// <summary>The quarter of the canvas in which it stands.</summary>
    public static Corner4 GetClosestCorner(this Element element, Element canvas)
    {
        var (place, middle) = (element.WorldPosition, canvas.WorldPosition);
        // Adds 2 for the lower half and 1 for the right one, so lower right gives 3. A point
        // exactly on the middle counts as lower left.
        return (Corner4)((place.Y <= middle.Y ? 2 : 0) + (place.X > middle.X ? 1 : 0));
    }

    /// <summary>
    /// Changes nothing unless both are alive. The parent is not copied, so the same values can mean
    /// another place under another parent.
    /// </summary>
    public static void CopyRectPropertiesFrom(this Element? target, Element? source)
    {
        if (target.IsAlive() && source.IsAlive())
        {
            (target.Pin, target.Size, target.Position) = (source.Pin, source.Size, source.Position);
            (target.LocalRotation, target.LocalScale) = (source.LocalRotation, source.LocalScale);
        }
    }
}

/// <summary>
/// The order matters, as GetClosestCorner casts a computed number to this type.
/// </summary>
public enum Corner4
{
    UpperLeft,
    UpperRight,
    LowerLeft,
    LowerRight,
}
