using Engine;

namespace Game.Tutorials.Screens;

/// <summary>Runs an action and completes in the next frame.</summary>
public sealed class WiredEventTutorialStage(string debugNote, Action wiredEvent) : BaseTutorialStage(debugNote)
{
    protected override IEnumerator<Wait> Play()
    {
        wiredEvent();
        yield return Wait.Frame;
    }
}
