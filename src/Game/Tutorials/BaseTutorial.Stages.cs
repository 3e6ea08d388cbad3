using System.Numerics;
using Engine;
using Game.Data;
using Game.Tutorials.Screens;
using Game.Ui;

namespace Game.Tutorials;

// One call per stage for ConstructTutorialStages. "note" names the stage in logs, "say" is shown in the speech bubble,
// "highlight" is the delay in seconds before the control is highlighted, and "complete" the delay before the next stage.
public abstract partial class BaseTutorial
{
    /// <summary>Runs an action and goes on in the next frame.</summary>
    protected void AddAction(string note, Action action) => RegisterTutorialStage(new WiredEventTutorialStage(note, action));

    /// <summary>Highlights a button until it is clicked.</summary>
    protected void AddButton(string note, Func<Button?> button, float highlight = 0.1f, float complete = 0, string say = "") =>
        RegisterTutorialStage(new SelfButtonTutorialStage(note, button) { HighlightDelay = highlight, CompleteDelay = complete, Speech = say });

    /// <summary>Highlights a panel's button in the navigation bar until it is clicked.</summary>
    protected void AddMenuButton(string note, NavigationState panel, float highlight = 0.1f, float complete = 0, string say = "") =>
        AddButton(note, () => UIManager.Instance.Navigation.TryGetPanel(panel, out var found) ? found.MenuButton : null, highlight, complete, say);

    /// <summary>Lets the player watch an animation, then highlights a button until it is clicked.</summary>
    protected void AddDelayedButton(string note, Func<Button?> button, float delay, float complete = 0, bool scaleIn = false, string say = "") =>
        RegisterTutorialStage(new SelfButtonDelayedTutorialStage(note, button, scaleIn) { HighlightDelay = delay, CompleteDelay = complete, Speech = say });

    /// <summary>Lets the player watch an animation, then points at a button that leads to a price, until any tap.</summary>
    protected void AddPricedButton(string note, Func<Button?> button, float delay, string say) =>
        RegisterTutorialStage(new SelfButtonDelayedTutorialStage(note, button, scaleButton: false) { HighlightDelay = delay, Speech = say, AcceptsAnyTap = true });

    /// <summary>Highlights other elements together with a button until the button is clicked.</summary>
    protected void AddObjects(
        string note, Func<Element?[]> objects, Func<Button?> button, float highlight = 0.1f, bool hand = true, string say = "") =>
        RegisterTutorialStage(new MultipleObjectTutorialStage(note, objects, button)
        {
            HighlightDelay = highlight,
            EnableTutorialHandImage = hand,
            Speech = say,
        });

    /// <summary>Waits for a condition, usually while the blocker is hidden and the player acts freely.</summary>
    /// <param name="expectedTap">Where a tap leads towards the condition, for the automatic player; null while there is nothing to tap.</param>
    protected void AddWait(string note, Func<bool> until, Func<Vector2?>? expectedTap = null, float complete = 0, string say = "") =>
        RegisterTutorialStage(new WaitWiredEventTutorialStage(note, until, expectedTap) { CompleteDelay = complete, Speech = say });
}
