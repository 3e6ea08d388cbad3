namespace Engine;

/// <summary>Children one after the other.</summary>
public abstract class Line : Layout
{
    private readonly int main;

    private protected Line(int main) => this.main = main;

    public float Spacing { get; set => Set(ref field, value); }

    protected override void Measure(int axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var item in Items)
        {
            var wish = WishOf(item, axis);
            if (axis == main)
            {
                (min, preferred, flexible) = (min + wish.Min, preferred + wish.Preferred, flexible + wish.Flexible);
            }
            else
            {
                (min, preferred, flexible) = (MathF.Max(min, wish.Min), MathF.Max(preferred, wish.Preferred), MathF.Max(flexible, wish.Flexible));
            }
        }

        float extra = PaddingAlong(axis) + (axis == main ? Gaps : 0);
        Want(axis, min + extra, preferred + extra, flexible);
    }

    protected override void Place(int axis)
    {
        if (axis == main)
        {
            PlaceInTurn();
        }
        else
        {
            PlaceAcross(axis);
        }
    }

    private float Gaps => Spacing * Math.Max(0, Items.Count - 1);

    private void PlaceInTurn()
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var item in Items)
        {
            var wish = WishOf(item, main);
            (min, preferred, flexible) = (min + wish.Min, preferred + wish.Preferred, flexible + wish.Flexible);
        }

        float room = Inner(main) - Gaps;
        float more = MathF.Max(0, room - preferred);

        // Too little room: all give up the same share of what they can spare.
        float kept = preferred > min ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 1;
        float from = flexible > 0 && more > 0
            ? StartOf(main, Inner(main))
            : StartOf(main, min + (preferred - min) * kept + Gaps);
        foreach (var item in Items)
        {
            var wish = WishOf(item, main);
            float length = wish.Min + (wish.Preferred - wish.Min) * kept + (flexible > 0 ? more * wish.Flexible / flexible : 0);
            Put(item, main, from, length);
            from += length + Spacing;
        }
    }

    private void PlaceAcross(int axis)
    {
        float room = Inner(axis);
        foreach (var item in Items)
        {
            var wish = WishOf(item, axis);
            float length = wish.Flexible > 0 || wish.Preferred <= 0 ? room : MathF.Max(wish.Min, MathF.Min(wish.Preferred, room));
            Put(item, axis, StartOf(axis, length), length);
        }
    }
}
