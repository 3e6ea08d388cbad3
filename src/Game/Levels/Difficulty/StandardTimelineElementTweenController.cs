namespace Game.Levels;

public sealed class StandardTimelineElementTweenController : TimelineElementTweenController
{
    protected override float FromScale => 0;
}
