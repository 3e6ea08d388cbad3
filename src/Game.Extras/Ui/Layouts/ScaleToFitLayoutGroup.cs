using System.Numerics;
using Engine;

namespace Game.Extras;

/// <summary>A row or column of children with one aspect ratio, as large as fits. Children and spacing shrink together when space is short.</summary>
public abstract class ScaleToFitLayoutGroup(int main) : Layout
{
    /// <summary>Child width divided by child height.</summary>
    public float AspectRatio { get; set => Set(ref field, value); } = 1;

    public float Spacing { get; set => Set(ref field, value); }

    protected override void Measure(int axis)
    {
        float preferred = 0;
        foreach (var item in Items)
        {
            float itemSize = GetSizeRequest(item, axis).Preferred;
            preferred = axis == main ? preferred + itemSize : MathF.Max(preferred, itemSize);
        }

        SetSizeRequest(axis, 0, preferred + PaddingAlong(axis) + (axis == main ? TotalSpacing : 0));
    }

    protected override void Arrange(int axis)
    {
        // Main-axis length per unit of cross-axis length.
        float aspect = main == 0 ? AspectRatio : 1 / AspectRatio;
        float mainLength = InnerSize(main);
        float crossLength = InnerSize(1 - main);
        float needed = TotalSpacing + crossLength * aspect * Items.Count;
        float scale = mainLength < needed ? mainLength / needed : 1;
        var size = new Vector2(crossLength * scale);
        size[main] *= aspect;

        float used = axis == main ? Items.Count * size[main] + TotalSpacing * scale : size[axis];
        float from = AlignedStart(axis, used);
        foreach (var item in Items)
        {
            PlaceItem(item, axis, from, size[axis]);
            from += axis == main ? size[axis] + Spacing * scale : 0;
        }
    }

    private float TotalSpacing => Spacing * Math.Max(0, Items.Count - 1);
}

public sealed class ScaleToFitHorizontalLayoutGroup() : ScaleToFitLayoutGroup(0);

public sealed class ScaleToFitVerticalLayoutGroup() : ScaleToFitLayoutGroup(1);
