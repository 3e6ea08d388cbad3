using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>What the steps of both feature info dialogs share: a framed icon, a sentence and an arrow, which pop in.</summary>
public abstract class FeatureStepView : Kit.Panel
{
    protected const float PopSeconds = 0.2f, TextDelay = 0.066f, ArrowDelay = 0.14f;

    protected FeatureStepView(FeatureViewData data, UIColor color, float iconSide, float textSize)
        : base("row")
    {
        Add(IconFrame = new Kit.Panel(Kit.ColoredSprite("frame", color)) { Size = new(iconSide) });
        IconFrame.Add(new Kit.Glow(iconSide * 0.95f, 0.9f));
        IconFrame.Add(new Kit.Icon(data.Icon.Name, iconSide * 0.86f) { Position = new(0, 3) });
        Add(Info = new Kit.Paragraph(data.Info, textSize));
        Add(Arrow = new Kit.Icon("step_arrow_down", 76));
    }

    public Kit.Icon Arrow { get; }

    protected Element IconFrame { get; }

    protected Kit.Paragraph Info { get; }

    /// <summary>Pops the icon and the text in, and returns the end time.</summary>
    protected float InsertContent(Sequence sequence, float time)
    {
        sequence.Insert(time, IconFrame.ScaleTo(1, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack));
        sequence.Insert(time + TextDelay, Info.ScaleTo(1, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack));
        return time + TextDelay + PopSeconds;
    }

    /// <summary>Scales the arrow in if the step has one, and returns the end time.</summary>
    protected float InsertArrow(Sequence sequence, float time, Vector3 scale)
    {
        if (!Arrow.Active)
        {
            return time;
        }

        sequence.Insert(time + ArrowDelay, Arrow.ScaleTo(scale, PopSeconds).From(Vector3.Zero).Ease(Ease.InOutSine));
        return time + ArrowDelay + PopSeconds;
    }
}
