using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Integration.Screens;

/// <summary>Base class of rewarded ad buttons. Each button is bound to one placement.</summary>
public abstract class RWAdButton : Kit.Button
{
    /// <summary>For a button that shows nothing but the sign of a video.</summary>
    public static readonly string VideoText = "video".SpriteName().SizeByPercentage(150);

    /// <summary>Until midnight; null before the button is first shown.</summary>
    private int? _shownMinutes;

    protected RWAdButton(RWAdSource? rwAdSource, float size = 46)
        : base(UIColor.Blue, size: size)
    {
        RwAdSource = rwAdSource;
        Clicked += HandleClick;
    }

    /// <summary>Raised when a click has started a video or made a free claim.</summary>
    public event Action? Triggered;

    /// <summary>False to ignore clicks.</summary>
    public bool IsAvailable { get; set; } = true;

    public bool IsReachedDailyLimit => RwAdSource != null && AdData.Current.IsReachedDailyLimit(RwAdSource);

    public RWAdSource? RwAdSource { get; protected set; }

    /// <summary>Uses left today, formatted as "left/limit".</summary>
    protected string DailyCountText =>
        RwAdSource == null ? "" : RecurringText.Of($"{AdManager.Instance.RewardedService.GetLeftRwDailyAmount(RwAdSource)}/{RwAdSource.DailyLimit}");

    protected bool CanClaimForFree => RwAdSource != null && AdData.Current.CanClaimableForFree(RwAdSource);

    /// <summary>Time until the daily limit resets.</summary>
    public static string TimeToMidnightText => RecurringText.Of($@"{GameClock.UntilMidnight:h\h\ m\m}");

    private int MinutesToMidnight => (int)GameClock.UntilMidnight.TotalMinutes;

    /// <summary>Call when the button's screen opens.</summary>
    public virtual void Init()
    {
        _shownMinutes = MinutesToMidnight;
        UpdateView();
    }

    public virtual void UpdateView() { }

    protected override void OnCreated()
    {
        base.OnCreated();
        RewardedService.OnRWAdWatched += RewardedService_OnRWAdWatched;
        GameClock.OnTimeUpdate += OnTimeUpdate;
    }

    protected override void OnDestroyed()
    {
        RewardedService.OnRWAdWatched -= RewardedService_OnRWAdWatched;
        GameClock.OnTimeUpdate -= OnTimeUpdate;
        base.OnDestroyed();
    }

    protected virtual void RewardedService_OnRWAdWatched(RWAdSource source, PavlorRewardedAdResult result)
    {
        if (source == RwAdSource)
        {
            UpdateView();
        }
    }

    protected virtual void HandleClick()
    {
        if (!IsAvailable || RwAdSource == null)
        {
            return;
        }

        bool isFree = CanClaimForFree;
        if (!isFree && IsReachedDailyLimit)
        {
            VaskLogger.Log("Reached daily limit video for: " + RwAdSource.Item, LogCategoryType.Ads);
            UpdateView();
            return;
        }

        var response = AdManager.Instance.RewardedService.Trigger(RwAdSource, this);
        UpdateView();
        if (response is RwTriggerResponseType.ShowAdVideo or RwTriggerResponseType.ClaimedFree)
        {
            Triggered?.Invoke();
        }

        if (isFree)
        {
            VaskLogger.Log("Claimed for free: " + RwAdSource.Item, LogCategoryType.Ads);
        }
    }

    /// <summary>Displays what a video or a free claim gives, or when there are more once the day's are used up.</summary>
    protected void ShowOffer(string text)
    {
        LooksDisabled = IsReachedDailyLimit && !CanClaimForFree;
        if (LooksDisabled)
        {
            Text = RecurringText.Of($"{"stopwatch".SpriteName()} {TimeToMidnightText}");
        }
        else
        {
            Text = text;
            ColorVariant = CanClaimForFree ? UIColor.Green : UIColor.Blue;
        }
    }

    /// <summary>Refreshes once a minute, for the countdown and the midnight reset.</summary>
    private void OnTimeUpdate(DateTime utcNow)
    {
        if (_shownMinutes != null && _shownMinutes != MinutesToMidnight)
        {
            _shownMinutes = MinutesToMidnight;
            UpdateView();
        }
    }
}
