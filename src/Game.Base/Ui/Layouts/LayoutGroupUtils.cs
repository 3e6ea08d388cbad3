using System.Numerics;
using Engine;

namespace Game.Ui;

public static class LayoutGroupUtils
{
    /// <summary>Canvas position of the first cell's centre, even if the grid is empty.</summary>
    /// <param name="element">An element whose layout is a <see cref="GridLayout"/>.</param>
    public static Vector3 GetGridLayoutFirstElementWorldPosition(this Element element)
    {
        var grid = (GridLayout)element.Layout!;
        var start = grid.Start.Pivot;
        var padding = grid.Padding;
        var half = grid.Cell / 2;
        bool isRight = start.X > 0.5f;
        bool isTop = start.Y > 0.5f;
        var corner = element.GetCorner(isRight ? (isTop ? 2 : 3) : (isTop ? 1 : 0));
        return new(
            corner.X + (isRight ? -half.X - padding.Z : half.X + padding.X),
            corner.Y + (isTop ? -half.Y - padding.Y : half.Y + padding.W),
            element.WorldPosition.Z);
    }
}
