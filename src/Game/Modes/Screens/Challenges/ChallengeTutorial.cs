using Game.Data;
using Game.Tutorials;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Shows the player the way to the challenges screen and into one of its modes.</summary>
/// <param name="speech">Shown beside the mode's enter button.</param>
public abstract class ChallengeTutorial(TutorialType tutorialType, string speech) : BaseTutorial(tutorialType)
{
    public NavigationState FeatureState => TutorialType.AsNavigationState();

    /// <summary>The last stage leaves the menu, so no other tutorial can follow.</summary>
    public override bool IsConsecutiveTutorialCompatible => false;

    private static ChallengesTab Tab => UIManager.Instance.Navigation.GetTab<ChallengesTab>()!;

    protected override void ConstructTutorialStages()
    {
        AddAction("Auto focuses challenges tab", static () => Tab.Select());
        AddMenuButton("Opens challenges panel", NavigationState.Challenges, say: "A new challenge is open!");
        AddButton("Enters challenge", () => Tab.TryGetChallengeView(FeatureState, out var view) ? view.EnterButton : null, SlidingPanelsController.PanelMoveDuration, say: speech);
    }
}
