/*
 * Arranges items one after another along the main axis, which is fixed at construction, and aligns
 * each one separately across it. Measure reports the summed or largest requests to the base class.
 * Arrange later distributes the size the owner really got, which may be more or less than was
 * requested. It reads the requests afresh, so nothing is carried over between the two calls.
 */
namespace Engine;

/// <summary>Base class of rows and columns.</summary>
public abstract class LinearLayout : Layout
{
    /// <summary>
    /// 0 places items side by side, 1 stacks them from the top.
    /// </summary>
    private readonly int _mainAxis;

    private protected LinearLayout(int mainAxis) => _mainAxis = mainAxis;

    public float Spacing { get; set => Set(ref field, value); }

    protected override void Measure(int axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var item in Items)
        {
            var request = GetSizeRequest(item, axis);
            if (axis == _mainAxis)
            {
                min += request.Min;
                preferred += request.Preferred;
                flexible += request.Flexible;
            }
            else
            {
                min = MathF.Max(min, request.Min);
                preferred = MathF.Max(preferred, request.Preferred);
                flexible = MathF.Max(flexible, request.Flexible);
            }
        }

        float extra = PaddingAlong(axis) + (axis == _mainAxis ? TotalSpacing : 0);
        SetSizeRequest(axis, min + extra, preferred + extra, flexible);
    }

    protected override void Arrange(int axis)
    {
        if (axis == _mainAxis)
        {
            ArrangeMainAxis();
        }
        else
        {
            ArrangeCrossAxis(axis);
        }
    }

    /// <summary>
    /// The Max keeps an empty layout from counting a negative gap.
    /// </summary>
    private float TotalSpacing => Spacing * Math.Max(0, Items.Count - 1);

    private void ArrangeMainAxis()
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var item in Items)
        {
            var request = GetSizeRequest(item, _mainAxis);
            min += request.Min;
            preferred += request.Preferred;
            flexible += request.Flexible;
        }

        // Spacing is taken off first because gaps never shrink; only the items give way.
        float available = InnerSize(_mainAxis) - TotalSpacing;
        float surplus = MathF.Max(0, available - preferred);

        // If space is short, all items shrink from their preferred towards their minimum size by the same fraction.
        float preferredFraction = preferred > min ? Math.Clamp((available - min) / (preferred - min), 0, 1) : 1;
        float from = flexible > 0 && surplus > 0
            ? AlignedStart(_mainAxis, InnerSize(_mainAxis))
            : AlignedStart(_mainAxis, min + (preferred - min) * preferredFraction + TotalSpacing);
        foreach (var item in Items)
        {
            var request = GetSizeRequest(item, _mainAxis);
            // Two items with minimum 50 and preferred 100 in 150 units get the fraction (150 -
            // 100) / (200 - 100) = 0.5, so 75 each. Dividing by the summed weights hands out the
            // whole surplus, even when the weights add up to less than 1.
            float length = request.Min + (request.Preferred - request.Min) * preferredFraction
                + (flexible > 0 ? surplus * request.Flexible / flexible : 0);
            PlaceItem(item, _mainAxis, from, length);
            from += length + Spacing;
        }
    }

    private void ArrangeCrossAxis(int axis)
    {
        float available = InnerSize(axis);
        foreach (var item in Items)
        {
            var request = GetSizeRequest(item, axis);
            // The minimum is applied last and wins over the available size: an item with minimum
            // 50 and preferred 80 gets 60 of 60 units, but 50 of 40.
            float length = request.Flexible > 0 || request.Preferred <= 0
                ? available
                : MathF.Max(request.Min, MathF.Min(request.Preferred, available));
            PlaceItem(item, axis, AlignedStart(axis, length), length);
        }
    }
}
