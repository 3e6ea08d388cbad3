/*
 * Stacks children along a main axis chosen by the subclass and sizes them individually on the
 * other axis. Measure combines the children's wishes into one for the whole line. Place then reads
 * the same wishes again and divides the actual inner size, so the owner's size on that axis must
 * be known by then.
 */
namespace Engine;

/// <summary>Base class of rows and columns.</summary>
public abstract class Line : Layout
{
    private readonly int mainAxis;

    private protected Line(int mainAxis) => this.mainAxis = mainAxis;

    public float Spacing { get; set => Set(ref field, value); }

    protected override void Measure(int axis)
    {
        // Along the main axis children sit side by side, so wishes add up; across it they overlap
        // in range, so the largest counts.
        float min = 0, preferred = 0, flexible = 0;
        foreach (var item in Items)
        {
            var request = WishOf(item, axis);
            if (axis == mainAxis)
            {
                (min, preferred, flexible) = (min + request.Min, preferred + request.Preferred, flexible + request.Flexible);
            }
            else
            {
                (min, preferred, flexible) =
                    (MathF.Max(min, request.Min), MathF.Max(preferred, request.Preferred), MathF.Max(flexible, request.Flexible));
            }
        }

        // Gaps lie only between children on the main axis, so they add nothing to the cross size.
        float extra = PaddingAlong(axis) + (axis == mainAxis ? TotalSpacing : 0);
        Want(axis, min + extra, preferred + extra, flexible);
    }

    protected override void Place(int axis)
    {
        if (axis == mainAxis)
        {
            ArrangeMainAxis();
        }
        else
        {
            ArrangeCrossAxis(axis);
        }
    }

    private float TotalSpacing => Spacing * Math.Max(0, Items.Count - 1);

    private void ArrangeMainAxis()
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var item in Items)
        {
            var request = WishOf(item, mainAxis);
            (min, preferred, flexible) = (min + request.Min, preferred + request.Preferred, flexible + request.Flexible);
        }

        float available = Inner(mainAxis) - TotalSpacing;
        float surplus = MathF.Max(0, available - preferred);

        // If space is short, all items shrink from their preferred towards their minimum size by the same fraction.
        float preferredFraction = preferred > min ? Math.Clamp((available - min) / (preferred - min), 0, 1) : 1;
        // Once flexible children absorb the surplus the line is full and alignment has nothing to
        // shift. Otherwise the start follows from the length actually used.
        float from = flexible > 0 && surplus > 0
            ? StartOf(mainAxis, Inner(mainAxis))
            : StartOf(mainAxis, min + (preferred - min) * preferredFraction + TotalSpacing);
        foreach (var item in Items)
        {
            var request = WishOf(item, mainAxis);
            // With 280 available, two children preferring 100 and weights 1 and 3 split the
            // surplus of 80 into 20 and 60, ending at 120 and 160.
            float length = request.Min + (request.Preferred - request.Min) * preferredFraction
                + (flexible > 0 ? surplus * request.Flexible / flexible : 0);
            Put(item, mainAxis, from, length);
            from += length + Spacing;
        }
    }

    private void ArrangeCrossAxis(int axis)
    {
        float available = Inner(axis);
        foreach (var item in Items)
        {
            var request = WishOf(item, axis);
            // A child that is flexible or has no preferred size fills the line. Others are capped
            // at the available size, but never below their minimum, so they can stick out.
            float length = request.Flexible > 0 || request.Preferred <= 0
                ? available
                : MathF.Max(request.Min, MathF.Min(request.Preferred, available));
            Put(item, axis, StartOf(axis, length), length);
        }
    }
}
