using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Tutorials.Screens;

/// <summary>Lifts a button above the blocker until it is clicked.</summary>
/// <param name="findButton">Asked every frame until it returns a button that is on screen.</param>
public class SelfButtonTutorialStage(string debugNote, Func<Button?> findButton) : BaseTutorialStage(debugNote)
{
    /// <summary>A button that never stands still, such as a pulsing one, is lifted after this time.</summary>
    private const float MaxSettleSeconds = 1;

    private TutorialStageData? _tutorialStageData;
    private bool _wasClicked;

    public float HighlightDelay { get; init; }

    /// <summary>True for a button that the player may leave alone, such as one with a price: a tap anywhere completes the stage.</summary>
    public bool AcceptsAnyTap { get; init; }

    public bool EnableTutorialHandImage { get; init; } = true;

    public override Vector2? ExpectedTap => _tutorialStageData is { IsHighlighted: true } data ? data.CompleteButton.GetCanvasCenter() : null;

    protected Button? FindButton() => findButton();

    protected virtual TutorialStageData? GetTutorialStageData() => FindButton() is { } button ? new([button], button) : null;

    protected virtual IEnumerator<Wait> WaitBeforeHighlight()
    {
        yield return Wait.Seconds(HighlightDelay);
    }

    protected sealed override IEnumerator<Wait> Play()
    {
        _wasClicked = false;
        yield return Wait.For(WaitBeforeHighlight());
        while (!_wasClicked)
        {
            yield return Wait.For(FindTarget());
            if (_tutorialStageData is not { } data)
            {
                LogSkipped($"No tutorial stage data for {TutorialType}");
                yield break;
            }

            Overlay.Highlight(data, EnableTutorialHandImage, Speech, AcceptsAnyTap, OnClicking);
            yield return Wait.Until(() => _wasClicked || !data.IsHighlightValid);
            StopHighlightObjects();
        }
    }

    protected override void OnEnded() => StopHighlightObjects();

    /// <summary>Waits until the button is on screen and at rest: a lifted button no longer follows its sliding panel.</summary>
    private IEnumerator<Wait> FindTarget()
    {
        Matrix4x4 previous = default;
        float shownSeconds = 0;
        for (double deadline = Time.Game + TimeoutSeconds; Time.Game < deadline + shownSeconds;)
        {
            if (GetTutorialStageData() is { IsUsable: true } data)
            {
                data.RevealButton();
                var matrix = data.CompleteButton.WorldMatrix;
                bool isShown = matrix.M11 != 0 && Screen.SafeArea.Contains(data.CompleteButton.GetCanvasCenter());
                if (isShown && (matrix == previous || shownSeconds > MaxSettleSeconds))
                {
                    _tutorialStageData = data;
                    yield break;
                }

                previous = matrix;
                shownSeconds += isShown ? Time.Delta : 0;
            }

            yield return Wait.Frame;
        }
    }

    /// <summary>The button goes back before its own handler runs: the handler may move it, and a second click must not reach it.</summary>
    private void OnClicking()
    {
        _wasClicked = true;
        StopHighlightObjects();
    }

    private void StopHighlightObjects()
    {
        _tutorialStageData = null;
        Overlay.StopHighlight();
    }
}
