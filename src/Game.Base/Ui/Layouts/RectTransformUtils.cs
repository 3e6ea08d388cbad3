using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>Fluent helpers for positioning elements.</summary>
public static class RectTransformUtils
{
    /// <summary>Places the element's top left corner, measured from the parent's top left (y down). The pivot stays at the centre.</summary>
    public static T At<T>(this T element, float x, float y, float width, float height)
        where T : Element =>
        element.CenterAt(x + width / 2, y + height / 2, width, height);

    /// <summary>Sizes the element and places its centre, measured from the parent's top left (y down).</summary>
    public static T CenterAt<T>(this T element, float x, float y, float width, float height)
        where T : Element
    {
        element.Size = new(width, height);
        return element.CenterAt(x, y);
    }

    /// <summary>Places the element's centre, measured from the parent's top left (y down), keeping its size.</summary>
    public static T CenterAt<T>(this T element, float x, float y)
        where T : Element
    {
        element.Anchor = Anchor.TopLeft.WithCenterPivot();
        element.Position = new(x, -y);
        return element;
    }

    /// <summary>Stretches the element over its parent, minus the given margins.</summary>
    public static T Inset<T>(this T element, float left, float top, float right, float bottom)
        where T : Element =>
        element.WithPivot(new(0.5f)).ScaleToFitInParent().WithOffset(left, right, top, bottom);

    /// <summary>Stretches the element over its parent.</summary>
    public static T ScaleToFitInParent<T>(this T element)
        where T : Element =>
        element.WithAnchor(Vector2.Zero, Vector2.One).WithOffset(0);

    public static T WithAnchor<T>(this T element, Vector2 anchorMin, Vector2 anchorMax)
        where T : Element
    {
        element.AnchorMin = anchorMin;
        element.AnchorMax = anchorMax;
        return element;
    }

    public static T WithPivot<T>(this T element, Vector2 pivot)
        where T : Element
    {
        element.Pivot = pivot;
        return element;
    }

    /// <summary>Sets the insets of the edges from the anchors.</summary>
    public static T WithOffset<T>(this T element, float left, float right, float top, float bottom)
        where T : Element =>
        element.WithOffsetHorizontal(left, right).WithOffsetVertical(top, bottom);

    public static T WithOffset<T>(this T element, float uniformOffset)
        where T : Element =>
        element.WithOffset(uniformOffset, uniformOffset, uniformOffset, uniformOffset);

    public static T WithOffsetHorizontal<T>(this T element, float left, float right)
        where T : Element
    {
        element.OffsetMin = element.OffsetMin with { X = left };
        element.OffsetMax = element.OffsetMax with { X = -right };
        return element;
    }

    public static T WithOffsetVertical<T>(this T element, float top, float bottom)
        where T : Element
    {
        element.OffsetMin = element.OffsetMin with { Y = bottom };
        element.OffsetMax = element.OffsetMax with { Y = -top };
        return element;
    }

    public static Vector2 GetCanvasCenter(this Element element) => Vector2.Transform(element.Rectangle.Center, element.WorldMatrix);
}
