using Engine;

namespace Game.Extras;

/// <summary>A grid that centres its full rows. The padding is computed once, at the first layout.</summary>
public sealed class AutoCenteredGridLayoutGroup : GridLayout
{
    private bool _isCentered;

    protected override void Measure(int axis)
    {
        if (!_isCentered && Owner.ActualSize.X > 0)
        {
            _isCentered = true;
            Columns = 0;
            Rows = 0;
            float width = Owner.ActualSize.X;
            int columns = Math.Max(1, (int)MathF.Floor((width + Spacing.X) / (Spacing.X + Cell.X)));
            Padding = Padding with { X = MathF.Round((width - (Cell.X * columns + Spacing.X * (columns - 1))) / 2) };
        }

        base.Measure(axis);
    }
}
