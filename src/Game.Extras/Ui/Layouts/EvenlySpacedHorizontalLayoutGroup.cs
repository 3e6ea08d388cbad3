using Engine;

namespace Game.Extras;

/// <summary>A row that spreads its children evenly from edge to edge. Each child's width follows from its height.</summary>
public sealed class EvenlySpacedHorizontalLayoutGroup : Row
{
    public float ChildrenAspectRatio { get; set => Set(ref field, value); } = 1;

    /// <summary>True to centre the first and last child on the row's edges.</summary>
    public bool OffsetEdgeElementsToAreaEdges { get; set => Set(ref field, value); } = true;

    /// <summary>True to use each child's set height rather than the height that results from its anchors.</summary>
    public bool AccountChildrenScales { get; set => Set(ref field, value); }

    protected override void Arrange(int axis)
    {
        if (axis != 0 || Items.Count == 0)
        {
            base.Arrange(axis);
            return;
        }

        if (OffsetEdgeElementsToAreaEdges)
        {
            Padding = Padding with { X = -MathF.Round(WidthOf(Items[0]) / 2), Z = -MathF.Round(WidthOf(Items[^1]) / 2) };
        }

        float total = 0;
        foreach (var item in Items)
        {
            total += WidthOf(item);
        }

        Spacing = Items.Count > 1 ? MathF.Max(0, (InnerSize(0) - total) / (Items.Count - 1)) : 0;
        float from = AlignedStart(0, total + Spacing * (Items.Count - 1));
        foreach (var item in Items)
        {
            float width = WidthOf(item);
            PlaceItem(item, 0, from, width);
            from += width + Spacing;
        }
    }

    private float WidthOf(Element item) => (AccountChildrenScales ? item.Size.Y : item.ActualSize.Y) * ChildrenAspectRatio;
}
