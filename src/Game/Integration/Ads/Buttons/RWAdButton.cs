using Engine;

namespace Game;

/// <summary>The base of every button that offers a reward for a video. Each belongs to one placement.</summary>
public abstract class RWAdButton : Kit.Button
{
    private ITimeService? _clock;
    private int _shownMinutes;

    protected RWAdButton(RWAdSource? rwAdSource, float size = 46)
        : base(UIColor.Blue, size: size) =>
        (RwAdSource, Clicked) = (rwAdSource, OnClick);

    /// <summary>The player pressed, and was given the reward or the video as far as there was one. Not at the daily limit.</summary>
    public Action? Triggered { get; set; }

    /// <summary>It reacts to presses.</summary>
    public bool IsAvailable { get; set; } = true;

    public bool IsReachedDailyLimit => RwAdSource != null && AdData.IsReachedDailyLimit(RwAdSource);

    public RWAdSource? RwAdSource { get; protected set; }

    /// <summary>What is left for today.</summary>
    protected string DailyCountText =>
        RwAdSource == null ? "" : $"{RwAdSource.DailyLimit - AdData.GetDataByGUID(RwAdSource.Guid).DailyCount}/{RwAdSource.DailyLimit}";

    protected bool CanClaimForFree => RwAdSource != null && AdData.CanClaimableForFree(RwAdSource);

    /// <summary>Until the placement opens again.</summary>
    protected static string TimeToMidnight
    {
        get
        {
            var left = AppManager.Instance.TimeService.GetTimeSpanUntilMidnightLocal();
            return $"{left.Hours}h {left.Minutes}m";
        }
    }

    private int MinutesToMidnight => (int)_clock!.GetTimeSpanUntilMidnightLocal().TotalMinutes;

    private static AdData AdData => DataManager.Instance.GetSaveableData<AdData>();

    /// <summary>The screen with the button opens.</summary>
    public virtual void Init()
    {
        if (_clock == null)
        {
            _clock = AppManager.Instance.TimeService;
            _clock.OnTimeUpdate += OnTimeUpdate;
        }

        _shownMinutes = MinutesToMidnight;
        UpdateView();
    }

    /// <summary>Show what is true now.</summary>
    public virtual void UpdateView() { }

    protected override void OnCreated()
    {
        base.OnCreated();
        RewardedService.OnRWAdWatched += RewardedService_OnRWAdWatched;
    }

    protected override void OnDestroyed()
    {
        RewardedService.OnRWAdWatched -= RewardedService_OnRWAdWatched;
        _clock?.OnTimeUpdate -= OnTimeUpdate;
        base.OnDestroyed();
    }

    protected virtual void RewardedService_OnRWAdWatched(RWAdSource source, PavlorRewardedAdResult result)
    {
        if (source == RwAdSource)
        {
            UpdateView();
        }
    }

    protected virtual void OnClick()
    {
        if (!IsAvailable || RwAdSource == null)
        {
            return;
        }

        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, isAvailableInAndroid: false);
        bool isFree = CanClaimForFree;
        if (!isFree && IsReachedDailyLimit)
        {
            VaskLogger.Log("Reached daily limit video for: " + RwAdSource.Item, LogCategoryType.Ads);
            UpdateView();
            return;
        }

        AdManager.Instance.RewardedService.Trigger(RwAdSource, this);
        UpdateView();
        Triggered?.Invoke();
        if (isFree)
        {
            VaskLogger.Log("Claimed for free: " + RwAdSource.Item, LogCategoryType.Ads);
        }
    }

    /// <summary>A video or a free claim waits for the player.</summary>
    protected void ShowOpen(string text)
    {
        (Text, Muted) = (text, false);
        Tone = CanClaimForFree ? UIColor.Green : UIColor.Blue;
    }

    /// <summary>Nothing more today.</summary>
    protected void ShowClosed() => (Text, Muted) = ($"{"stopwatch".SpriteName()} {TimeToMidnight}", true);

    /// <summary>The counters run, and at midnight everything opens again.</summary>
    private void OnTimeUpdate(DateTime utcNow)
    {
        if (_shownMinutes != MinutesToMidnight)
        {
            _shownMinutes = MinutesToMidnight;
            UpdateView();
        }
    }
}
