using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Offers;

/// <summary>Base class of the time-limited or progress-gated offers. <see cref="OfferManager"/> creates one of each subclass.</summary>
public abstract class Offer : Component
{
    public Action? OnOfferUpdate { get; set; }

    public Action? OnOfferComplete { get; set; }

    /// <summary>The popup controller queues the offer's popup on this.</summary>
    public Action? OnOfferActivate { get; set; }

    public Action? OnOfferDeactivate { get; set; }

    public abstract OfferType OfferType { get; }

    /// <summary>Stored in the saved record; the subclass decides when the game is saved.</summary>
    public OfferStatus OfferStatus
    {
        get => Record.OfferStatus;
        set => Record.OfferStatus = value;
    }

    /// <summary>As of the last <see cref="SetActivationLeftTime"/>; negative once the time is over.</summary>
    public TimeSpan LeftTime { get; private set; }

    /// <summary>True to run on the game clock in UTC instead of the device's local time.</summary>
    public virtual bool UseServerTime => false;

    /// <summary>True if the remote switch is on.</summary>
    public bool IsEnabled { get; private set; }

    protected static OffersData OffersData => DataManager.Instance.GetSaveableData<OffersData>();

    /// <summary>The offer's part of <see cref="OffersData"/>.</summary>
    protected abstract BaseOfferData Record { get; }

    /// <summary>The progress from which the offer runs.</summary>
    protected virtual TimeLineEraLevelConfig ActivationPoint { get; } = new();

    /// <summary>How long an activation lasts, in seconds.</summary>
    protected virtual float CountdownTime => 0;

    /// <summary>The time on the offer's own clock.</summary>
    protected DateTime Now => UseServerTime ? AppManager.Instance.TimeService.GetTimeUtc : Time.LocalNow.DateTime;

    /// <summary>Called for every offer, enabled or not, before any <see cref="Init"/>.</summary>
    public virtual void Setup()
    {
    }

    /// <summary>Called for enabled offers only.</summary>
    public virtual void Init()
    {
    }

    /// <summary>The offer's periodic rule; runs once a second and after every level.</summary>
    public abstract void UpdateOffer();

    /// <summary>Sets the status only. An override books its times and raises the event.</summary>
    public virtual void ActivateOffer() => OfferStatus = OfferStatus.Activated;

    /// <inheritdoc cref="ActivateOffer"/>
    public virtual void DeactivateOffer() => OfferStatus = OfferStatus.Deactivated;

    /// <inheritdoc cref="ActivateOffer"/>
    public virtual void CompleteOffer() => OfferStatus = OfferStatus.Completed;

    public void EnableOffer() => IsEnabled = true;

    public void DisableOffer() => IsEnabled = false;

    public virtual bool IsActivate() => IsEnabled && OfferStatus == OfferStatus.Activated;

    public virtual void SetActivationLeftTime() => LeftTime = Record.ActivationDateTime.AddSeconds(CountdownTime) - Now;

    /// <summary>The popups that are due after a level.</summary>
    /// <param name="level">The global level index.</param>
    public virtual List<PopupType> GetLevelPopups(int level) => [];

    /// <summary>The popups that are due once per launch.</summary>
    public virtual List<PopupType> GetSessionPopups() => [];

    public abstract PopupType GetPopupType();

    public virtual bool HasReachedEraTimeline()
    {
        var (progress, point) = (DataManager.Instance.GetSaveableData<LevelData>(), ActivationPoint);
        return (progress.timelineIndex + 1, progress.eraIndex + 1, progress.displayLevelIndex).CompareTo((point.Timeline, point.Era, point.Level)) >= 0;
    }

    public void LogOffer() => VaskLogger.Log($"Offer name {GetType().Name}, Enabled : {IsEnabled} , OfferStatus: {OfferStatus}", LogCategoryType.Offers);

    /// <summary>True on every <paramref name="popupMod"/>th level; -1 means every level, 0 only level 0.</summary>
    protected static bool IsPopupLevel(int level, int popupMod) => popupMod == 0 ? level == 0 : level % popupMod == 0;
}
