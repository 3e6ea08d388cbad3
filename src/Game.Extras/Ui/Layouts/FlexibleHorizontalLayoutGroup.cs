using Engine;

namespace Game.Extras;

/// <summary>A row that divides its width by the children's flexible sizes, ignoring their content.</summary>
public sealed class FlexibleHorizontalLayoutGroup : Layout
{
    public float Spacing { get; set => Set(ref field, value); }

    protected override void Arrange(int axis)
    {
        float totalWeight = 0;
        foreach (var item in Items)
        {
            totalWeight += item.FlexibleSize.X;
        }

        float availableWidth = InnerSize(0) - Spacing * Math.Max(Items.Count - 1, 0);
        float from = Padding.X;
        foreach (var item in Items)
        {
            if (axis == 1)
            {
                PlaceItem(item, 1, Padding.Y, InnerSize(1));
                continue;
            }

            float width = totalWeight > 0 ? availableWidth * item.FlexibleSize.X / totalWeight : 0;
            PlaceItem(item, 0, from, width);
            from += width + Spacing;
        }
    }
}
