/*
 * Wraps a QuestData record and writes each change of status and progress straight into it.
 * Activate registers the bindings on the event buses, a subclass turns matching events into
 * SetProgressValue calls, and reaching 1 leads to Complete, which raises OnCompleted and stops
 * listening. Claim is a separate, later step. Deactivate must be called before an active quest is
 * dropped, or its bindings stay registered and go on changing the record.
 */
using Game.Core;
using Game.Levels;

namespace Game.Pass;

/// <summary>A counted goal that listens to an event bus while it is active. <see cref="QuestFactory"/> decides what it counts.</summary>
public abstract class Quest
{
    private readonly QuestData _data;
    private readonly EventBinding<LevelCompleteEventContext> _levelCompleteBinding;

    protected Quest(QuestData data)
    {
        _data = data;
        _levelCompleteBinding = new(OnLevelComplete);
    }

    public event Action? OnCompleted;

    public SerializableGuid Key => _data.GUID;

    public QuestInfo Info => _data.QuestInfo;

    public QuestLifetime Lifetime => _data.Lifetime;

    public DateTime StartTime => _data.StartTime;

    public float TargetValue => Info.TargetValue;

    public bool IsPremium => _data.IsPremium;

    public QuestStatus Status => _data.Status;

    /// <summary>
    /// Progress is stored as a fraction, so the count is rounded back from it. With a target of 3,
    /// two events store about 0.667, and 0.667 * 3 rounds to 2; a plain cast could cut a product
    /// just below 2 down to 1.
    /// </summary>
    public int CurrentValue => (int)MathF.Round(_data.Progression * TargetValue);

    /// <summary>The progress as shown to the player, from 0 to 1.</summary>
    public float Progress => CurrentValue / TargetValue;

    /// <summary>True for a premium quest of a player without premium.</summary>
    public bool IsLocked => IsPremium && !TimelinePassManager.Instance.IsPremiumUser;

    /// <summary>
    /// A premium quest counts and completes without premium too. The lock is read on each call, so
    /// gaining premium makes a completed one claimable at once.
    /// </summary>
    public bool IsClaimable => Status == QuestStatus.Completed && !IsLocked;

    public void Init()
    {
        // A quest loaded as Completed or Claimed is left alone, so it doesn't start listening
        // again.
        if (Status is QuestStatus.Inactive or QuestStatus.Active)
        {
            Activate();
        }
    }

    public void Activate()
    {
        _data.Status = QuestStatus.Active;
        SetListening(true);
    }

    public void Deactivate()
    {
        _data.Status = QuestStatus.Inactive;
        SetListening(false);
    }

    /// <summary>Does nothing unless the quest is active, so a claimed quest can't be claimed again.</summary>
    public void Complete()
    {
        if (Status != QuestStatus.Active)
        {
            return;
        }

        // Set before OnCompleted is raised, so handlers already see the quest as completed.
        _data.Status = QuestStatus.Completed;
        _data.Progression = 1;
        VaskLogger.Log($"{Info.Name} quest is completed!", LogCategoryType.Quest);
        PassAnalytics.QuestEnd(this, _data.LevelCount);
        OnCompleted?.Invoke();
        SetListening(false);
    }

    /// <summary>
    /// Checks nothing itself; ClaimQuestReward tests IsClaimable first.
    /// </summary>
    public void Claim()
    {
        _data.Status = QuestStatus.Claimed;
        PassAnalytics.QuestClaimed(this);
        VaskLogger.Log($"{Info.Name} quest claimed!", LogCategoryType.Quest);
    }

    public void SetProgressValue(float progressValue)
    {
        _data.Progression = Math.Clamp(progressValue, 0, 1);
        if (VaskLogger.IsActive) // kills are counted in mid-fight, where nothing may allocate
        {
            VaskLogger.Log($"Quest progression changed: {Info.Name}, {_data.Progression}", LogCategoryType.Quest);
        }

        if (_data.Progression >= 1)
        {
            Complete();
        }
    }

    public void Reset()
    {
        _data.Status = QuestStatus.Inactive;
        _data.Progression = 0;
    }

    public override string ToString() => $"Quest name: {Info.Name} Progression: {_data.Progression} Status: {Status}";

    protected static void Listen<T>(EventBinding<T> binding, bool isOn)
        where T : IEvent
    {
        var bus = EventBusManager.Instance.GetEventBus<T>();
        if (isOn)
        {
            bus.Register(binding);
        }
        else
        {
            bus.Deregister(binding);
        }
    }

    /// <summary>
    /// Overrides must call the base, or LevelCount stops growing.
    /// </summary>
    protected virtual void SetListening(bool isOn) => Listen(_levelCompleteBinding, isOn);

    private void OnLevelComplete(LevelCompleteEventContext context) => _data.LevelCount += context.GameMode == GameMode.MainGame ? 1 : 0;
}
