using System.Numerics;
using Game.Data;
using Game.Integration;
using Game.Modes.Screens;
using Game.Progression;
using Game.Progression.Screens;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>Leads into the mine, through its first moves and down to a set depth, and then to the first talent research.</summary>
public sealed class MineTalentsTutorial() : ChallengeTutorial(TutorialType.Mine, "Dig for coal and rubies!")
{
    public const int MaxMeterToEndTutorial = 24;

    /// <summary>The speech bubble covers the depth meter, so it leaves at this depth.</summary>
    private const int SpeechEndMeter = 12;

    private MineGameplayTutorial? _forcedMoves;

    public override bool IsFeatureActive => MineManager.Instance.IsActive && TalentManager.Instance.IsInitialized;

    public override bool IsConsecutiveTutorialCompatible => true;

    private static MinePanel Panel => UIManager.Instance.GetScreen<MinePanel>();

    private static bool HasPickaxe => Panel.Toolbar.PickaxeMineEffectorButton.IsAffordable();

    private static TalentsTab Talents => UIManager.Instance.Navigation.GetTab<TalentsTab>()!;

    protected override void StartTutorial()
    {
        base.StartTutorial();
        OmbreluxLogger.Current.MineActivated();
        OmbreluxLogger.Current.TalentsActivated();
    }

    protected override void ConstructTutorialStages()
    {
        if (MineManager.GetMineMeter() >= MaxMeterToEndTutorial)
        {
            RegisterConditionalTutorialStages(); // who has dug as deep by himself only needs to hear of the talents
            return;
        }

        base.ConstructTutorialStages();
        AddAction("Hide UI buttons", () =>
        {
            ShowButtons(false);
            Panel.BackButton.Interactable = false;
            _forcedMoves = new(Panel);
        });
        AddAction("Hide raycast disabler", ForceHideRaycastDisablerAndHighlightParent);
        AddWait("Wait for mine force stage complete.", () => _forcedMoves!.Advance(), () => _forcedMoves!.Target, say: "Tap the brick or drag the pickaxe onto it!");
        AddAction("Unlock back button", static () => Panel.BackButton.Interactable = true);
        AddWait("Name the goal", static () => Panel.DisplayedDepth >= SpeechEndMeter || IsDiggingOver(), FindBrick, say: $"Dig down to {MaxMeterToEndTutorial}m!");
        AddWait("Wait for mine tutorial complete.", IsDiggingOver, FindBrick);
        AddAction("Show UI buttons", () =>
        {
            ForceShowRaycastDisablerAndHighlightParent();
            ShowButtons(true);
            RegisterConditionalTutorialStages();
        });
    }

    private static void ShowButtons(bool areShown) => Panel.MineFundButton.Active = Panel.FeatureInfoButton.Active = Panel.MineShopButton.Active = areShown;

    /// <summary>The next stage blocks input, so it waits for an open dialog, such as a chest's rewards.</summary>
    private static bool IsDiggingOver() => !MineManager.Instance.IsMineEnvironmentActive ||
        ((Panel.DisplayedDepth >= MaxMeterToEndTutorial || !HasPickaxe) &&
            !Panel.BoardView.IsBoardAnimationPlaying && UIManager.Instance.DialogsParent.FindInTree<Modal>() == null);

    private static Vector2? FindBrick() =>
        MineHints.FindBestBrick(MineManager.Instance.MineBoard) is { } cell && HasPickaxe ? Panel.BoardView.GridToWorldPosition(cell) : null;

    /// <summary>Added while running, because the stages depend on whether the player has left the mine already.</summary>
    private void RegisterConditionalTutorialStages()
    {
        if (MineManager.Instance.IsMineEnvironmentActive)
        {
            AddButton("Click on back button.", static () => Panel.BackButton, say: "Well dug! Now spend your coal.");
        }

        AddAction("Auto focuses card tab", static () =>
        {
            var cards = (TabbedPanel)Talents.Panel;
            cards.Tabs[0].Select();
        });
        AddMenuButton("Opens cards panel", NavigationState.Cards);
        AddButton("Opens talents tab", static () => Talents.TabButton, 0.8f, 0.4f, "Talents make you stronger for good.");
        if (TalentManager.Instance.Talents is [{ Level: 0 } first, ..] && !TalentManager.Instance.IsTalentResearchActive(first))
        {
            AddDelayedButton("Opens talent view", static () => Talents.TalentChunksScrollerControllerContainer?.GetFirstTalentView()?.TalentInspectButton, 0.1f, scaleIn: true);
            AddDelayedButton("Start talent research", static () => Talents.TalentInspectDialog.StartResearchButton, 0.8f, scaleIn: true, say: "Start your first research!");
        }
    }
}
