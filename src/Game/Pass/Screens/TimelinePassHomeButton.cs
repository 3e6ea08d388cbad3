using Game.Screens;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>A home button that opens one tab of the pass, unless a season has to start or end first.</summary>
public abstract class TimelinePassHomeButton : Kit.SideButton, IHomeWidget
{
    /// <summary>Each season has its own.</summary>
    private QuestManager? _watchedQuests;

    protected TimelinePassHomeButton(string icon)
        : base(icon, "")
    {
        Add(Dot);
        Clicked += OnButtonClick;
    }

    public Kit.NotificationDot Dot { get; } = new(46);

    protected static TimelinePassManager Pass => TimelinePassManager.Instance;

    protected abstract bool HasNotification { get; }

    public void Setup()
    {
        TimelinePassPopup.OnClosed += UpdateView;
        Pass.OnSeasonStarted += UpdateView;
        Pass.OnPremiumActivate += _ => UpdateView();
        Pass.OnTimelinePassActivated += Init;
    }

    public void Init()
    {
        if (_watchedQuests != Pass.QuestManager)
        {
            _watchedQuests?.OnAnyQuestCompleted -= UpdateView;
            _watchedQuests = Pass.QuestManager;
            _watchedQuests?.OnAnyQuestCompleted += UpdateView;
        }

        UpdateView();
    }

    protected abstract TabBase GetTab(TimelinePassPopup popup);

    protected virtual void OnNotificationShown()
    {
    }

    private void UpdateView()
    {
        Active = Pass.IsTimelinePassActive;
        Dot.Active = Active && HasNotification;
        if (Dot.ActiveInScene)
        {
            OnNotificationShown();
        }
    }

    private void OnButtonClick()
    {
        var popup = TimelinePassPopup.Current;
        if (!Pass.TrySetTimelinePassState())
        {
            UIManager.Instance.PopupController.TriggerPopup(popup);
        }

        popup.TabController.ChangeTab(GetTab(popup));
    }
}
