using System.Numerics;
using Engine;

namespace Game;

/// <summary>Puts elements where they stand, in one line with what they are.</summary>
public static class Placing
{
    /// <summary>Counted from the parent's top left corner to the own one. It still grows and turns about its middle.</summary>
    public static T At<T>(this T element, float x, float y, float width, float height)
        where T : Element =>
        element.Around(x + width / 2, y + height / 2, width, height);

    /// <summary>Counted from the parent's top left corner to the own middle.</summary>
    public static T Around<T>(this T element, float x, float y, float width, float height)
        where T : Element
    {
        element.Pin = Pin.TopLeft with { Pivot = new(0.5f) };
        (element.Position, element.Size) = (new Vector2(x, -y), new Vector2(width, height));
        return element;
    }

    /// <summary>The same for what has its size already.</summary>
    public static T Middle<T>(this T element, float x, float y)
        where T : Element
    {
        (element.Pin, element.Position) = (Pin.TopLeft with { Pivot = new(0.5f) }, new(x, -y));
        return element;
    }

    /// <summary>As large as the parent, but for its edges.</summary>
    public static T Inside<T>(this T element, float left, float top, float right, float bottom)
        where T : Element
    {
        element.Pin = Pin.Fill;
        (element.OffsetMin, element.OffsetMax) = (new(left, bottom), new(-right, -top));
        return element;
    }
}
