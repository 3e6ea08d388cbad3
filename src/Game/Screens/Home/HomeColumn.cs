using System.Numerics;
using Engine;

namespace Game.Screens;

/// <summary>A column of home widgets, which shrinks as a whole when they don't all fit.</summary>
internal sealed class HomeColumn : Layout
{
    /// <summary>Leaves room for the name that hangs below a side button.</summary>
    private const float Spacing = 38;

    protected override void Arrange(int axis)
    {
        float length = Spacing * Math.Max(0, Items.Count - 1);
        foreach (var item in Items)
        {
            length += item.Size.Y;
        }

        float scale = MathF.Min(1, InnerSize(1) / MathF.Max(1, length));
        Owner.LocalScale = new Vector3(scale);
        float top = AlignedStart(1, length);
        foreach (var item in Items)
        {
            PlaceItem(item, axis, axis == 0 ? AlignedStart(0, item.Size.X) : top, item.Size[axis]);
            top += item.Size.Y + Spacing;
        }
    }
}
