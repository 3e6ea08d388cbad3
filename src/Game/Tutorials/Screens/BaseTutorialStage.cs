using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Tutorials.Screens;

/// <summary>One step of a tutorial. A stage that fails or cannot complete is logged and skipped, so the blocker never stays up.</summary>
public abstract class BaseTutorialStage(string debugNote)
{
    /// <summary>The longest that a stage keeps the player behind the blocker with nothing to press.</summary>
    public const float TimeoutSeconds = 5;

    private Coroutine _routine;
    private bool _isRunning;

    public TutorialType TutorialType { get; private set; }

    public int TutorialIndex { get; private set; }

    /// <summary>Seconds between the completion of this stage and the start of the next.</summary>
    public float CompleteDelay { get; init; }

    /// <summary>Text for the speech bubble; empty for none.</summary>
    public string Speech { get; init; } = "";

    public string Info => $"{TutorialType} Tutorial Stage {TutorialIndex} to: \"{debugNote}\"";

    /// <summary>The canvas point that the player should tap now, if there is one.</summary>
    public virtual Vector2? ExpectedTap => null;

    protected static TutorialOverlay Overlay => TutorialManager.Instance.Overlay;

    internal void Setup(TutorialType tutorialType, int tutorialIndex) => (TutorialType, TutorialIndex) = (tutorialType, tutorialIndex);

    internal void Init(Action completeAction)
    {
        VaskLogger.Log(Info, LogCategoryType.UI);
        _isRunning = true;
        _routine = TutorialManager.Instance.RunWhileAlive(PlayAndComplete(completeAction));
    }

    /// <summary>Undoes the highlight. Harmless if the stage is not running.</summary>
    internal void Stop()
    {
        if (_isRunning)
        {
            _routine.Stop();
            End();
        }
    }

    /// <summary>The stage is complete when this coroutine ends. It must wait at least once.</summary>
    protected abstract IEnumerator<Wait> Play();

    protected virtual void OnEnded()
    {
    }

    protected void LogSkipped(string reason) => Log.Write($"{Info} was skipped: {reason}");

    private IEnumerator<Wait> PlayAndComplete(Action completeAction)
    {
        yield return Wait.For(Play(), onError: error => LogSkipped(error.ToString()));
        if (_isRunning)
        {
            End();
            completeAction();
        }
    }

    private void End()
    {
        _isRunning = false;
        OnEnded();
    }
}
