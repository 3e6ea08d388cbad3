namespace Game.Levels;

public sealed class HardTimelineElementTweenController : TimelineElementTweenController
{
    protected override float FromScale => 1.5f;
}
