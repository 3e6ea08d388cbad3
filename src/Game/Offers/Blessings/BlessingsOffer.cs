using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;

namespace Game.Offers;

/// <summary>Blessings raise a stat for a few levels after a video; the auto-blessing renews them without one.</summary>
public sealed class BlessingsOffer : Offer
{
    public const string AutoBlessingProductId = "auto_blessing";

    private BlessingsOfferDataController _dataController = null!;

    public static BlessingsOfferRemoteData Settings => Remote.BlessingsOfferRemoteConfig.data;

    /// <summary>Raised when a blessing is activated, renewed, consumed or deactivated.</summary>
    public event Action<Blessing>? OnBlessingStatusChange;

    public event Action<bool>? OnAutoBlessingActivationChange;

    public override OfferType OfferType => OfferType.Blessing;

    public BlessingsOfferConfig Config => BlessingsOfferConfig.Current;

    public BlessingsStatsController StatsController { get; private set; } = null!;

    protected override BaseOfferData Record => Data;

    protected override TimeLineEraLevelConfig ActivationPoint => Settings.UnlockTimelineEraLevel;

    private static BlessingsOfferData Data => OffersData.Current.BlessingsOfferData;

    public override PopupType GetPopupType() => PopupType.Blessings;

    public override void PullBackDates()
    {
        base.PullBackDates();
        GameClock.PullBack(ref Data.AutoBlessingActivationTime);
    }

    public override void Setup()
    {
        StatsController = new(Data, Settings);
        _dataController = new(Config, Data, StatsController);
        _dataController.RebuildStats();
    }

    public override void Init() => EventBusManager.Listen<LevelCompleteEventContext>(OnLevelCompleted);

    public override void UpdateOffer()
    {
        if (TryStart() && IsAutoBlessingActive() && IsAutoBlessingExpired())
        {
            DeactivateAutoBlessing();
        }

        ReportUpdate();
    }

    public override void ActivateOffer()
    {
        base.ActivateOffer();
        OmbreluxLogger.Current.BlessingOfferStarted();
    }

    public bool TryGetBlessing(StatType statType, out Blessing blessing) => (blessing = Config.Blessings.Find(entry => entry.StatType == statType)!) != null;

    public BlessingSaveData GetBlessingData(Blessing blessing) => _dataController.GetBlessingSaveData(blessing).GetCopy();

    public bool IsBlessingActive(Blessing blessing) => _dataController.IsActive(blessing);

    public bool IsAnyBlessingInactive() => Config.Blessings.Exists(this, static (blessing, offer) => !offer.IsBlessingActive(blessing));

    public void ActivateBlessing(Blessing blessing)
    {
        _dataController.ActivateBlessing(blessing);
        OnBlessingStatusChange?.Invoke(blessing);
    }

    public bool IsAutoBlessingActive() => Data.IsAutoBlessActive;

    public bool IsAutoBlessingExpired() => !Settings.isAutoBlessingUnlimited && GetAutoBlessingRemainingTime() == TimeSpan.Zero;

    /// <summary>Never negative.</summary>
    public TimeSpan GetAutoBlessingRemainingTime() => new Countdown(Data.AutoBlessingActivationTime, Settings.AutoBlessingDurationMinutes * 60.0).Left;

    public void ActivateAutoBlessing()
    {
        Data.IsAutoBlessActive = true;
        Data.AutoBlessingActivationTime = GameClock.Now;
        Data.AutoBlessingPurchaseCount++;
        Config.Blessings.FindAll(blessing => !IsBlessingActive(blessing)).ForEach(ActivateBlessing);
        OnAutoBlessingActivationChange?.Invoke(true);
        OmbreluxLogger.Current.BlessingActivated(Data.AutoBlessingPurchaseCount);
    }

    /// <summary>True once for a player whose auto-blessing was cut short by the remote switch.</summary>
    public bool CanRestoreAutoBlessingCompensation() => IsAutoBlessingActive() && !IsActivate() && !Data.AutoBlessingCompensationRestored;

    public void RestoreAutoBlessingCompensation()
    {
        CurrencyType.Diamond.Receive(Settings.CompensationDiamondAmount, GameMode.MainGame);
        Data.AutoBlessingCompensationRestored = true;
    }

    private void DeactivateAutoBlessing()
    {
        VaskLogger.Log("Deactivating auto blessing", LogCategoryType.Offers);
        Data.IsAutoBlessActive = false;
        ChangeActiveBlessings(_dataController.DeactivateBlessing);
        OnAutoBlessingActivationChange?.Invoke(false);
        OmbreluxLogger.Current.BlessingDeactivated();
    }

    /// <summary>A level that ends an era raises further events, which must not consume further levels.</summary>
    private void OnLevelCompleted(LevelCompleteEventContext context)
    {
        if (context is { GameMode: GameMode.MainGame, CompletionContext: CompletionContext.Level })
        {
            TryStart();
            ChangeActiveBlessings(_dataController.Consume);
        }
    }

    private void ChangeActiveBlessings(Action<Blessing> change)
    {
        foreach (var blessing in Config.Blessings.FindAll(IsBlessingActive))
        {
            change(blessing);
            OnBlessingStatusChange?.Invoke(blessing);
        }
    }
}

public sealed class BlessingsOfferConfig
{
    public List<Blessing> Blessings = [];

    /// <summary>The activations needed to leave a blessing level.</summary>
    public List<IncreaseByLevelData> LevelUpCounts = [];

    public static BlessingsOfferConfig Current => Tables.Get<BlessingsOfferConfig>("offers/blessings");

    public int GetLevelUpCount(int level) => (int)IncreaseByLevelData.GetIncreaseValue(LevelUpCounts, level);
}

public sealed class BlessingsOfferRemoteConfig : BaseRemoteSO<BlessingsOfferRemoteData>
{
    public BlessingsOfferRemoteConfig() => key = "blessings_offer_config";
}

public sealed class BlessingsOfferRemoteData
{
    public bool IsActive;
    public TimeLineEraLevelConfig UnlockTimelineEraLevel = new();

    /// <summary>The number of levels a blessing lasts.</summary>
    [ValidRange(1)]
    public int ConsumeAmount = 5;
    public float CompensationDiamondAmount;
    public bool isAutoBlessingUnlimited;
    public int AutoBlessingDurationMinutes = 43200;
}
