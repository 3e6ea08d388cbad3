/*
 * Divides the inner width, less the spacing, in proportion to the children's flexible widths, and
 * gives each child the full inner height.
 */
using Engine;

namespace Game;

/// <summary>A row that gives each child its flexible share of the width, whatever it holds.</summary>
public sealed class FlexibleHorizontalLayoutGroup : Layout
{
    public float Spacing { get; set => Set(ref field, value); }

    protected override void Place(int axis)
    {
        float shares = 0;
        foreach (var item in Items)
        {
            shares += item.FlexibleSize.X;
        }

        float room = Inner(0) - Spacing * Math.Max(Items.Count - 1, 0), from = Padding.X;
        foreach (var item in Items)
        {
            if (axis == 1)
            {
                Put(item, 1, Padding.Y, Inner(1));
                continue;
            }

            // A room of 300 with shares 1 and 2 gives widths 100 and 200. Without shares the width
            // is 0, which avoids dividing by zero.
            float width = shares > 0 ? room * item.FlexibleSize.X / shares : 0;
            Put(item, 0, from, width);
            from += width + Spacing;
        }
    }
}
