using Game.Data;

namespace Game.Tutorials;

/// <summary>Chooses the next tutorial.</summary>
public sealed class TutorialManagerConfig
{
    public static TutorialManagerConfig Current { get; } = new();

    /// <summary>True while a tutorial is due. Popups wait for it.</summary>
    public bool IsAnyTutorialWillRun(out TutorialType tutorialType)
    {
        tutorialType = GetDueTutorials().FirstOrDefault()?.TutorialType ?? TutorialType.None;
        return tutorialType != TutorialType.None;
    }

    /// <summary>By unlock point; equal points keep their registration order.</summary>
    internal IEnumerable<BaseTutorial> GetDueTutorials() => TutorialManager.Instance.RegisteredTutorials
        .Where(static tutorial => tutorial.IsTutorialShouldRun)
        .OrderBy(static tutorial => tutorial.GetTutorialUnlockTimelineEraPair());
}
