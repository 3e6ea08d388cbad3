using Engine;

namespace Game;

/// <summary>How the picture of an era appears in the list of a timeline: hard eras fall into their place, others grow.</summary>
public abstract class TimelineElementTweenController
{
    protected abstract float FromScale { get; }

    public Tween PlayTimelineElementTween(Element image) => image.ScaleTo(1, 1).From(FromScale).Delay(0.5f).Ease(Ease.OutBack);
}

public sealed class StandardTimelineElementTweenController : TimelineElementTweenController
{
    protected override float FromScale => 0;
}

public sealed class HardTimelineElementTweenController : TimelineElementTweenController
{
    protected override float FromScale => 1.5f;
}
