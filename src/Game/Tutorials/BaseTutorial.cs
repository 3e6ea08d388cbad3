using Engine;
using Game.Core;
using Game.Data;
using Game.Tutorials.Screens;

namespace Game.Tutorials;

/// <summary>
/// A list of stages that guides the player through a feature. The manager creates every subclass before the saved game is
/// loaded, so constructors must do nothing. Stages are built at the start and look up their controls only when they run.
/// </summary>
public abstract partial class BaseTutorial(TutorialType tutorialType)
{
    private static readonly HostEvent<Action<TutorialType>> _tutorialStart = new();
    private static readonly HostEvent<Action<TutorialType>> _tutorialComplete = new();

    private readonly List<BaseTutorialStage> _tutorialStages = [];
    private Coroutine _completeStageRoutine;
    private bool _failedToStart;

    public static event Action<TutorialType> OnTutorialStart { add => _tutorialStart.Add(value); remove => _tutorialStart.Remove(value); }

    public static event Action<TutorialType> OnTutorialComplete { add => _tutorialComplete.Add(value); remove => _tutorialComplete.Remove(value); }

    public TutorialType TutorialType => tutorialType;

    public bool IsActive { get; private set; }

    /// <summary>Null unless the tutorial is running.</summary>
    public BaseTutorialStage? CurrentStage { get; private set; }

    /// <summary>The feature's remote switch. While false, the tutorial counts as not registered.</summary>
    public virtual bool IsFeatureActive => true;

    public virtual bool IsTutorialDone => SaveData.DoneFlag(tutorialType);

    /// <summary>True if the next due tutorial may start as soon as this one completes.</summary>
    public virtual bool IsConsecutiveTutorialCompatible => true;

    public bool IsTutorialShouldRun => !_failedToStart && !IsTutorialDone && IsFeatureNavigationStateUnlocked() && IsTutorialRunFlagSet;

    protected static TutorialSaveData SaveData => PlayerData.Current.TutorialData;

    /// <summary>Any further condition for starting and going on. It belongs here, because a tutorial that is due holds back the popups.</summary>
    protected virtual bool IsTutorialRunFlagSet => true;

    /// <summary>True to save the done flag at the start, so that an interrupted tutorial is not repeated.</summary>
    protected virtual bool IsTutorialEarlyOutAllowed => true;

    private static TutorialOverlay Overlay => TutorialManager.Instance.Overlay;

    public TimeLineEraPair GetTutorialUnlockTimelineEraPair() => FeatureUnlockRemoteConfig.Current.GetUnlockTimelineEraPair(tutorialType.AsNavigationState());

    public bool IsFeatureNavigationStateUnlocked() =>
        GetTutorialUnlockTimelineEraPair() <= LevelData.Current.GetDisplayedTimelineEraPairWithLevel();

    /// <summary>A tutorial that builds no stages stops being due until the next launch.</summary>
    public void TryStartTutorial()
    {
        if (IsActive || IsTutorialDone)
        {
            return;
        }

        Setup();
        _failedToStart = _tutorialStages.Count == 0;
        if (!_failedToStart)
        {
            StartTutorial();
        }
    }

    public virtual void SetTutorialDone() => SaveData.DoneFlag(tutorialType) = true;

    public void ForceShowRaycastDisablerAndHighlightParent() => Overlay.IsBlocking = true;

    public void ForceHideRaycastDisablerAndHighlightParent() => Overlay.IsBlocking = false;

    public void LogTutorialSteps() =>
        _tutorialStages.ForEach(static stage => VaskLogger.Log($"{stage.TutorialIndex + 1}- {stage.Info}", LogCategoryType.UI));

    protected abstract void ConstructTutorialStages();

    /// <summary>Appends a stage, also while the tutorial runs.</summary>
    protected void RegisterTutorialStage(BaseTutorialStage stage)
    {
        stage.Setup(tutorialType, _tutorialStages.Count);
        _tutorialStages.Add(stage);
    }

    protected virtual void StartTutorial()
    {
        VaskLogger.Log($"{tutorialType} Tutorial started!", LogCategoryType.UI);
        _tutorialStart.Listeners?.Invoke(tutorialType);
        IsActive = true;
        ForceShowRaycastDisablerAndHighlightParent();
        UpdateStages(_tutorialStages[0]);
        if (IsTutorialEarlyOutAllowed)
        {
            SetTutorialDone();
            DataManager.Instance.Save();
        }
    }

    /// <summary>Leaves the current stage and starts another.</summary>
    protected void UpdateStages(BaseTutorialStage stage)
    {
        StopCurrentStage();
        CurrentStage = stage;
        stage.Init(() => CompleteAction(stage.CompleteDelay));
    }

    protected virtual void CompleteTutorial()
    {
        StopCurrentStage();
        ForceHideRaycastDisablerAndHighlightParent();
        IsActive = false;
        CurrentStage = null;
        if (!IsTutorialDone)
        {
            SetTutorialDone();
        }

        VaskLogger.Log($"{tutorialType} Tutorial completed!", LogCategoryType.UI);
        _tutorialComplete.Listeners?.Invoke(tutorialType);
    }

    private void Setup()
    {
        _tutorialStages.Clear();
        try
        {
            ConstructTutorialStages();
        }
        catch (Exception exception)
        {
            _tutorialStages.Clear();
            Log.Write($"The {tutorialType} tutorial was skipped: {exception}");
        }
    }

    private void StopCurrentStage()
    {
        _completeStageRoutine.Stop();
        CurrentStage?.Stop();
    }

    private void CompleteAction(float seconds)
    {
        if (seconds <= 0)
        {
            CompleteTutorialStage();
        }
        else
        {
            _completeStageRoutine = TutorialManager.Instance.RunWhileAlive(CompleteStageAfterSeconds(seconds));
        }
    }

    private IEnumerator<Wait> CompleteStageAfterSeconds(float seconds)
    {
        yield return Wait.Seconds(seconds);
        _completeStageRoutine = default;
        CompleteTutorialStage();
    }

    private void CompleteTutorialStage()
    {
        int next = CurrentStage!.TutorialIndex + 1;
        if (next == _tutorialStages.Count || !IsTutorialRunFlagSet)
        {
            CompleteTutorial();
        }
        else
        {
            UpdateStages(_tutorialStages[next]);
        }
    }
}
