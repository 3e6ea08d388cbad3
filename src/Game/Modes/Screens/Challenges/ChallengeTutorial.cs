using Game.Data;
using Game.Tutorials;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Shows the player the way to the challenges screen and into one of its modes. A tap elsewhere declines.</summary>
/// <param name="speech">Shown beside the mode's enter button.</param>
public abstract class ChallengeTutorial(TutorialType tutorialType, string speech) : BaseTutorial(tutorialType)
{
    private const float SlideSeconds = 0.5f;

    public NavigationState FeatureState => TutorialType.AsNavigationState();

    /// <summary>The last stage leaves the menu, so no other tutorial can follow.</summary>
    public override bool IsConsecutiveTutorialCompatible => false;

    public override bool CanWait => true;

    private static SlidingPanelBase? Panel => UIManager.Instance.Navigation.TryGetPanel(NavigationState.Challenges, out var panel) ? panel : null;

    private static ChallengesTab Tab => UIManager.Instance.Navigation.GetTab<ChallengesTab>()!;

    protected override void ConstructTutorialStages()
    {
        AddAction("Auto focuses challenges tab", static () => Tab.Select());
        AddOptionalButton("Opens challenges panel", static () => Panel?.MenuButton, 0.1f, "A new challenge is open!");
        AddAction("Ends if the panel stays closed", EndIfDeclined);
        AddOptionalButton("Enters challenge", () => Tab.TryGetChallengeView(FeatureState, out var view) ? view.EnterButton : null, SlideSeconds, speech);
    }

    private void EndIfDeclined()
    {
        if (UIManager.Instance.Navigation.ActivePanel != Panel)
        {
            CompleteTutorial();
        }
    }
}
