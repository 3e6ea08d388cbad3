using System.Numerics;
using Engine;

namespace Game.Tests;

internal static class ElementBounds
{
    /// <summary>The lower left and upper right corner on the canvas, with every scale applied.</summary>
    public static (Vector2 Min, Vector2 Max) GetCanvasCorners(this Element element)
    {
        var center = element.Rectangle.Center;
        var half = element.ActualSize / 2;
        return (element.ToWorld(new(center - half, 0)).AsVector2(), element.ToWorld(new(center + half, 0)).AsVector2());
    }
}
