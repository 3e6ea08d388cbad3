using Engine;

namespace Game.Levels;

/// <summary>Entry animation of an era's image in the timeline view: hard eras shrink into place, standard eras grow.</summary>
public abstract class TimelineElementTweenController
{
    protected abstract float FromScale { get; }

    public Tween PlayTimelineElementTween(Element image) => image.ScaleTo(1, 1).From(FromScale).Delay(0.5f).Ease(Ease.OutBack);
}
