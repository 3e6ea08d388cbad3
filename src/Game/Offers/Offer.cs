using Engine;
using Game.Core;
using Game.Data;

namespace Game.Offers;

/// <summary>Base class of the time-limited or progress-gated offers. <see cref="OfferManager"/> creates one of each subclass.</summary>
public abstract class Offer : Component
{
    public event Action? OnOfferUpdate;

    public event Action? OnOfferComplete;

    /// <summary>The popup controller queues the offer's popup on this.</summary>
    public event Action? OnOfferActivate;

    public event Action? OnOfferDeactivate;

    public abstract OfferType OfferType { get; }

    /// <summary>Stored in the saved record.</summary>
    public OfferStatus OfferStatus
    {
        get => Record.OfferStatus;
        set => Record.OfferStatus = value;
    }

    /// <summary>As of the last <see cref="SetActivationLeftTime"/>.</summary>
    public TimeSpan LeftTime { get; private set; }

    /// <summary>True to follow only the clock, and not also the end of a level. Such an offer is announced before the others of the same second.</summary>
    public virtual bool UseServerTime => false;

    /// <summary>True if the remote switch is on.</summary>
    public bool IsEnabled { get; private set; }

    protected static OfferRemoteConfig Remote => Settings.Get<OfferRemoteConfig>();

    /// <summary>The product whose purchase calls <see cref="OnIAPPurchaseComplete"/>.</summary>
    protected virtual IAPProduct? ProductOnSale => null;

    /// <summary>False to raise no <see cref="OnOfferActivate"/>, so that no popup is queued.</summary>
    protected virtual bool AnnouncesActivation => true;

    /// <summary>The offer's part of <see cref="OffersData"/>.</summary>
    protected abstract BaseOfferData Record { get; }

    /// <summary>The progress from which the offer runs.</summary>
    protected virtual TimeLineEraLevelConfig ActivationPoint { get; } = new();

    /// <summary>How long an activation lasts, in seconds.</summary>
    protected virtual float CountdownTime => 0;

    public static IAPProduct GetProduct(string id) => PurchaseFlow.GetProduct(id) ?? throw new InvalidDataException($"The catalogue has no product '{id}'.");

    /// <summary>Called first.</summary>
    public virtual void PullBackDates()
    {
        GameClock.PullBack(ref Record.ActivationDateTime);
        GameClock.PullBack(ref Record.DeactivationDateTime);
    }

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

    public virtual void ActivateOffer()
    {
        Record.ActivationDateTime = GameClock.Now;
        SetActivationLeftTime();
        ChangeStatus(OfferStatus.Activated, AnnouncesActivation ? OnOfferActivate : null);
    }

    public virtual void DeactivateOffer()
    {
        Record.DeactivationDateTime = GameClock.Now;
        ChangeStatus(OfferStatus.Deactivated, OnOfferDeactivate);
    }

    public virtual void CompleteOffer()
    {
        Record.DeactivationDateTime = GameClock.Now;
        ChangeStatus(OfferStatus.Completed, OnOfferComplete);
    }

    public void EnableOffer()
    {
        IsEnabled = true;
        PurchaseFlow.OnPurchaseCompleted += (productId, isPurchased) =>
        {
            if (isPurchased && productId == ProductOnSale?.id)
            {
                OnIAPPurchaseComplete();
            }
        };
    }

    public virtual bool IsActivate() => IsEnabled && OfferStatus == OfferStatus.Activated;

    public virtual void SetActivationLeftTime() => LeftTime = new Countdown(Record.ActivationDateTime, CountdownTime).Left;

    /// <summary>The popups that are due after a level.</summary>
    /// <param name="level">The global level index.</param>
    public virtual List<PopupType> GetLevelPopups(int level) => [];

    /// <summary>The popups that are due once per launch.</summary>
    public virtual List<PopupType> GetSessionPopups() => [];

    public abstract PopupType GetPopupType();

    public virtual bool HasReachedEraTimeline()
    {
        var progress = LevelData.Current;
        var point = ActivationPoint;
        return (progress.timelineIndex + 1, progress.eraIndex + 1, progress.displayLevelIndex).CompareTo((point.Timeline, point.Era, point.Level)) >= 0;
    }

    public void LogOffer() => VaskLogger.Log($"Offer name {GetType().Name}, Enabled : {IsEnabled} , OfferStatus: {OfferStatus}", LogCategoryType.Offers);

    /// <summary>True on every <paramref name="popupMod"/>th level; -1 means every level, 0 only level 0.</summary>
    protected static bool IsPopupLevel(int level, int popupMod) => popupMod == 0 ? level == 0 : level % popupMod == 0;

    /// <summary>Grants an offer's free items, books the claim, saves, and shows the items.</summary>
    protected static void GrantFree(List<IAPProductItem> items, string source, Action claim) => RewardGranter.GrantAndShow(() =>
    {
        var granted = items.FindAll(static item => item.CanGrant).ConvertAll(item => item.PurchaseFree(source));
        claim();
        return [.. granted.SelectMany(static rewards => rewards)];
    });

    protected void ReportUpdate() => OnOfferUpdate?.Invoke();

    /// <summary>The offer's own popup, if the offer is on sale and the condition holds.</summary>
    protected List<PopupType> PopupIf(bool condition) => IsActivate() && condition ? [GetPopupType()] : [];

    /// <summary>Activates a pending offer whose activation point has been reached.</summary>
    /// <returns>False while the offer is still pending.</returns>
    protected bool TryStart()
    {
        if (OfferStatus == OfferStatus.Pending && HasReachedEraTimeline())
        {
            ActivateOffer();
        }

        return OfferStatus != OfferStatus.Pending;
    }

    /// <summary>Called after <see cref="ProductOnSale"/> has been granted; the game is saved afterwards.</summary>
    protected virtual void OnIAPPurchaseComplete()
    {
    }

    private void ChangeStatus(OfferStatus status, Action? notification)
    {
        OfferStatus = status;
        DataManager.Instance.Save();
        VaskLogger.Log($"{OfferType} offer {status}: {GameClock.Now}", LogCategoryType.Offers);
        notification?.Invoke();
    }
}
