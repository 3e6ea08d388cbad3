using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Tutorials;
using Game.Ui;

namespace Game.Social.Screens;

/// <summary>Points the way to the name dialog, then leaves the player free until the profile is closed.</summary>
public sealed class PlayerProfileTutorial() : BaseTutorial(TutorialType.PlayerProfile)
{
    public override bool IsFeatureActive => SocialPlayerService.Current.IsSocialServiceActiveAndInitialized;

    protected override bool IsTutorialRunFlagSet => SocialPlayerService.Current.IsFeatureUnlock;

    private static PlayerProfileDialog Profile => UIManager.Instance.GetDialog<PlayerProfileDialog>();

    private static DialogBase TopDialog =>
        UIManager.Instance.DialogLocator.Get<PlayerProfileAvatarChangeDialog>() is { IsEnabled: true } avatars ? avatars
        : UIManager.Instance.DialogLocator.Get<PlayerProfilePlayerNameChangeDialog>() is { IsEnabled: true } name ? name
        : Profile;

    protected override void ConstructTutorialStages()
    {
        AddMenuButton("Opens home panel", NavigationState.Home, 0.3f);
        AddButton(
            "Opens player profile dialog", static () => UIManager.Instance.HomePanel.GetWidget<PlayerProfileButton>(), 0.4f, say: "This is your profile.");
        AddButton("Opens player name change dialog", static () => Profile.PlayerProfileNameLabel, 0.4f, say: "What shall your warriors call you?");
        AddAction("Hide raycast disabler", ForceHideRaycastDisablerAndHighlightParent);
        AddWait("Wait for player profile dialog exit.", static () => !Profile.IsEnabled, static () => TopDialog.ExitButton!.WorldPosition.XY(), complete: 0.4f);
    }
}
