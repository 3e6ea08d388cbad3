using Engine;

namespace Game.Extras;

/// <summary>A grid that can lay out its children in reverse order.</summary>
public sealed class ArrangementReversableGridLayoutGroup : GridLayout
{
    public bool ReverseArrangement { get; set => Set(ref field, value); }

    protected override void Arrange(int axis)
    {
        if (!ReverseArrangement)
        {
            base.Arrange(axis);
            return;
        }

        Items.Reverse();
        base.Arrange(axis);
        Items.Reverse();
    }
}
