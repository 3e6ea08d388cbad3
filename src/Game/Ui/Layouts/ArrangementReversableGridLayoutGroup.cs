namespace Game;

/// <summary>A grid that can lay out its children in reverse order.</summary>
public sealed class ArrangementReversableGridLayoutGroup : Engine.Grid
{
    public bool ReverseArrangement { get; set => Set(ref field, value); }

    protected override void Place(int axis)
    {
        if (!ReverseArrangement)
        {
            base.Place(axis);
            return;
        }

        Items.Reverse();
        base.Place(axis);
        Items.Reverse();
    }
}
