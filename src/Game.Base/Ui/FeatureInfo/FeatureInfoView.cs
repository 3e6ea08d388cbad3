using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A step with its icon on one side and an arrow down to the next step.</summary>
public sealed class FeatureInfoView : FeatureStepView
{
    private const float IconSide = 176, Margin = 26;

    public FeatureInfoView(FeatureViewData data, UIColor color, bool isLeftSide, bool isLastSibling)
        : base(data, color, IconSide, 44)
    {
        float side = isLeftSide ? 1 : -1;
        float iconSpace = IconSide + 2 * Margin;
        IconFrame.Anchor = (isLeftSide ? Anchor.Left : Anchor.Right).WithCenterPivot();
        IconFrame.Position = new(side * iconSpace / 2, 3);
        Info.Inset(isLeftSide ? iconSpace : 60, 20, isLeftSide ? 60 : iconSpace, 26);
        Arrow.Active = !isLastSibling;
        Arrow.Anchor = Anchor.Bottom.WithCenterPivot();
        Arrow.Position = new(0, -8);
    }

    /// <summary>Adds the step's entrance at a start time, and returns the end time.</summary>
    public float InsertInitSequence(Sequence sequence, float time) => MathF.Max(InsertContent(sequence, time), InsertArrow(sequence, time, Vector3.One));
}
