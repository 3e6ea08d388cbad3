using Engine;
using Game.Data;

namespace Game.Offers;

/// <summary>A jar that fills with the energy spent on runs and can be bought when it is full.</summary>
public sealed class EnergyJarOffer : Offer
{
    /// <summary>The level in which the jar filled, if that was since the launch.</summary>
    private int _completedLevel = int.MinValue;

    public event Action? OnCollectionCompleted;

    public override OfferType OfferType => OfferType.EnergyJar;

    public int Capacity => Config.CollectCountToComplete;

    public bool IsCollectedAll => GetCollected() >= Capacity;

    public IAPProduct IAPProduct => GetProduct(Config.ProductId);

    protected override BaseOfferData Record => Data;

    protected override TimeLineEraLevelConfig ActivationPoint => Config.TimeLineEraLevelConfig;

    protected override IAPProduct ProductOnSale => IAPProduct;

    protected override bool AnnouncesActivation => false;

    private static EnergyJarOfferConfig Config => EnergyJarOfferConfig.Current;

    private static EnergyJarOfferData Data => OffersData.Current.EnergyJarOfferData;

    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    public override PopupType GetPopupType() => PopupType.EnergyJar;

    public override List<PopupType> GetLevelPopups(int level) => PopupIf(IsCollectedAll && level == _completedLevel + 1);

    public override List<PopupType> GetSessionPopups() => PopupIf(IsCollectedAll);

    /// <summary>Without the energy system the jar could neither fill nor pay out.</summary>
    public override bool IsActivate() => base.IsActivate() && Energy.IsEnergySystemEnabled();

    public int GetCollected() => Math.Min(Data.collected, Capacity);

    public override void Init() => Energy.OnEnergyUsed += OnEnergyUsed;

    public override void UpdateOffer()
    {
        if (!TryStart())
        {
            return;
        }

        if (OfferStatus != OfferStatus.Activated && LevelData.Current.globalLevelIndex >= (long)Data.offerCompletedLevel + Config.CooldownLevel)
        {
            ActivateOffer();
        }

        ReportUpdate();
    }

    public override void ActivateOffer()
    {
        Data.collected = 0;
        base.ActivateOffer();
    }

    protected override void OnIAPPurchaseComplete()
    {
        Data.collected = 0;
        Data.offerCompletedLevel = LevelData.Current.globalLevelIndex;
        CompleteOffer();
    }

    private void OnEnergyUsed(int amount)
    {
        if (OfferStatus != OfferStatus.Activated || IsCollectedAll)
        {
            return;
        }

        Data.collected += amount;
        if (IsCollectedAll)
        {
            Data.collectionCompletedLevel = _completedLevel = LevelData.Current.globalLevelIndex;
            OnCollectionCompleted?.Invoke();
        }

        DataManager.Instance.Save();
    }
}

public sealed class EnergyJarOfferConfig : OfferSystemConfig
{
    /// <summary>The jar's size.</summary>
    public int CollectCountToComplete;

    /// <summary>The number of levels between a purchase and the next jar.</summary>
    public int CooldownLevel = 30;
    public string ProductId = "";

    public static EnergyJarOfferConfig Current => Tables.Get<EnergyJarOfferConfig>("offers/energy_jar");
}

public sealed class EnergyJarOfferRemoteConfig : BaseRemoteSO<EnergyJarOfferRemoteData>
{
    public EnergyJarOfferRemoteConfig() => key = "energy_jar_offer_config";
}

public sealed class EnergyJarOfferRemoteData
{
    public bool IsActive;
}
