using Engine;

namespace Game.Tutorials.Screens;

/// <summary>A button stage that lifts other elements too, below the button.</summary>
public sealed class MultipleObjectTutorialStage(string debugNote, Func<Element?[]> findObjects, Func<Button?> findButton)
    : SelfButtonTutorialStage(debugNote, findButton)
{
    protected override TutorialStageData? GetTutorialStageData() =>
        FindButton() is { } button ? new([.. findObjects().OfType<Element>(), button], button) : null;
}
