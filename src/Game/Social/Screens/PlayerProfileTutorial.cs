using Game.Core;
using Game.Data;
using Game.Levels.Screens;
using Game.Tutorials;
using Game.Ui;

namespace Game.Social.Screens;

/// <summary>Points the way to the name dialog, then leaves the player free until the profile is closed. A tap elsewhere declines.</summary>
public sealed class PlayerProfileTutorial() : BaseTutorial(TutorialType.PlayerProfile)
{
    public override bool IsFeatureActive => SocialPlayerService.Current.IsSocialServiceActiveAndInitialized;

    public override bool CanWait => true;

    protected override bool IsTutorialRunFlagSet => SocialPlayerService.Current.IsFeatureUnlock;

    private static PlayerProfileDialog Profile => UIManager.Instance.GetDialog<PlayerProfileDialog>();

    private static DialogBase TopDialog =>
        UIManager.Instance.DialogLocator.Get<PlayerProfileAvatarChangeDialog>() is { IsEnabled: true } avatars ? avatars
        : UIManager.Instance.DialogLocator.Get<PlayerProfilePlayerNameChangeDialog>() is { IsEnabled: true } name ? name
        : Profile;

    protected override void ConstructTutorialStages()
    {
        AddAction("Opens home panel", static () => UIManager.Instance.Navigation.SlideTo(NavigationState.Home));
        AddOptionalButton(
            "Opens player profile dialog", static () => UIManager.Instance.HomePanel.GetWidget<PlayerProfileButton>(), 0.4f, "This is your profile. Open it whenever you like.");
        AddAction("Ends if the profile stays closed", EndIfDeclined);
        AddOptionalButton("Opens player name change dialog", static () => Profile.PlayerProfileNameLabel, 0.4f, "What shall your warriors call you?");
        AddAction("Hide raycast disabler", ForceHideRaycastDisablerAndHighlightParent);
        AddWait("Wait for player profile dialog exit.", static () => !Profile.IsEnabled, static () => TopDialog.ExitButton!.WorldPosition.XY(), complete: 0.4f);
    }

    private void EndIfDeclined()
    {
        if (UIManager.Instance.DialogLocator.Get<PlayerProfileDialog>() is not { IsEnabled: true })
        {
            CompleteTutorial();
        }
    }
}
