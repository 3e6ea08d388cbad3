using Engine;
using Game.App.Screens;
using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Tutorials;
using Game.Ui;

namespace Game.Tools;

/// <summary>Every kind of stage, on screens that are always unlocked.</summary>
internal sealed class SampleTutorial() : BaseTutorial(TutorialType.Cards)
{
    private bool _isDone;

    public override bool IsTutorialDone => _isDone;

    private static SettingsDialog Settings => UIManager.Instance.GetDialog<SettingsDialog>();

    public static void Start()
    {
        var tutorial = new SampleTutorial();
        TutorialManager.Instance.RegisterTutorial(tutorial);
        tutorial.TryStartTutorial();
    }

    public override void SetTutorialDone() => _isDone = true;

    protected override void ConstructTutorialStages()
    {
        AddButton("Buys an upgrade", () => UIManager.Instance.IdlePanel.UpgradeButtons[5].FindInTree<Button>(),
            complete: 0.4f, say: "Spend your coins to make your warriors stronger!");
        AddMenuButton("Opens hero panel", NavigationState.Hero, complete: 1, say: "Your hero is waiting for you!");
        AddMenuButton("Opens home panel", NavigationState.Home);
        AddButton("Opens settings", () => Scenes.Find<SettingsButton>()?.FindInTree<Button>(), say: "Tap here to open the settings.");
        AddObjects("Flips the switch", () => [Settings.HapticSwitch.Parent as Element], () => Settings.HapticSwitch, 0.4f, say: "Vibration can be switched off.");
        AddDelayedButton("Closes settings", () => Settings.ExitButton, 1, scaleIn: true);
        AddAction("Frees the screen", ForceHideRaycastDisablerAndHighlightParent);
        AddWait("Waits for a run", () => UIManager.Instance.CurrentState == State.InGame, () => Screen.Size / 2, say: "All set. Start your next run!");
    }
}
