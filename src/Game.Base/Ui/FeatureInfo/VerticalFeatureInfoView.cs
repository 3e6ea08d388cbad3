using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A step with its text under its icon and an arrow coming from the row above.</summary>
public sealed class VerticalFeatureInfoView : FeatureStepView
{
    private const float IconSide = 146, ArrowTilt = 25;

    private readonly FeatureInfoViewHorizontalPosition _horizontalPosition;

    public VerticalFeatureInfoView(FeatureViewData data, UIColor color, FeatureInfoViewHorizontalPosition horizontalPosition, bool isFirstSibling)
        : base(data, color, IconSide, 40)
    {
        _horizontalPosition = horizontalPosition;
        float side = horizontalPosition switch { FeatureInfoViewHorizontalPosition.Left => 1, FeatureInfoViewHorizontalPosition.Right => -1, _ => 0 };
        IconFrame.Anchor = Anchor.Top.WithCenterPivot();
        IconFrame.Position = new(0, -26 - IconSide / 2);
        Info.Inset(20, IconSide + 28, 20, 20);
        Arrow.SetSprite(GenericUIAssets.GetFeatureInfoArrowSprite(horizontalPosition));
        Arrow.Active = !isFirstSibling;
        Arrow.Anchor = Anchor.Top.WithCenterPivot();
        Arrow.Position = new(side * 20, 22);
        Arrow.LocalAngles = new(0, 0, side * ArrowTilt);
    }

    /// <summary>The left arrow is the right one mirrored.</summary>
    public Vector3 GetArrowScale() => new(_horizontalPosition == FeatureInfoViewHorizontalPosition.Left ? -1 : 1, 1, 1);

    /// <summary>Adds the step's entrance at a start time, and returns the end time.</summary>
    public float InsertInitSequence(Sequence sequence, float time) => InsertContent(sequence, InsertArrow(sequence, time, GetArrowScale()));
}
