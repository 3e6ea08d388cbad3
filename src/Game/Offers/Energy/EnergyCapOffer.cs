using Game.Core;
using Game.Data;

namespace Game.Offers;

/// <summary>Sells a temporary raise of the energy cap, and returns as soon as the raise has run out.</summary>
public sealed class EnergyCapOffer : Offer
{
    public const string ProductId = "energy_cap";

    public static EnergyCapOfferRemoteData Settings => Remote.EnergyCapOfferRemoteConfig.data;

    public override OfferType OfferType => OfferType.EnergyCap;

    public override bool UseServerTime => true;

    /// <summary>True while the raise is on sale or running.</summary>
    public bool IsRunning => IsEnabled && Energy.IsEnergySystemEnabled() && OfferStatus is OfferStatus.Activated or OfferStatus.Completed;

    protected override BaseOfferData Record => Data;

    protected override TimeLineEraLevelConfig ActivationPoint =>
        field ??= new(Settings.ActivationTimelineEraPair.Timeline, Settings.ActivationTimelineEraPair.Era, Settings.ActivationTimelineEraPair.Level);

    protected override IAPProduct ProductOnSale => GetProduct(ProductId);

    private static EnergyCapOfferData Data => OffersData.Current.EnergyCapOfferData;

    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    public override PopupType GetPopupType() => PopupType.EnergyCapOffer;

    public override bool IsActivate() => base.IsActivate() && Energy.IsEnergySystemEnabled();

    public bool IsEnergyCapPurchased() => Data.IsPurchased;

    public override void Setup() => CheckEnergyCapState();

    public override void UpdateOffer()
    {
        CheckEnergyCapState();
        if (!TryStart())
        {
            return;
        }

        if (OfferStatus != OfferStatus.Activated && !Data.IsPurchased)
        {
            ActivateOffer();
        }

        ReportUpdate();
    }

    public void ActivateEnergyCapIncrease()
    {
        Data.IsPurchased = true;
        Data.EnergyCapPurchasedDateTime = GameClock.Now;
        Energy.AddEnergyCapBoost(new()
        {
            Type = EnergyCapBoostType.EnergyCapOffer,
            IsTimed = true,
            Amount = Settings.MaxEnergyCapIncreaseAmount,
            StartTime = GameClock.Now,
            DurationSeconds = Settings.EnergyCapActiveTimeInSeconds,
        });
    }

    protected override void OnIAPPurchaseComplete() => CompleteOffer();

    private void CheckEnergyCapState()
    {
        if (Data.IsPurchased && !Energy.HasActiveEnergyCapBoost(EnergyCapBoostType.EnergyCapOffer, GameClock.Now))
        {
            Data.IsPurchased = false;
            Data.EnergyCapPurchasedDateTime = DateTime.MinValue;
        }
    }
}

public sealed class EnergyCapOfferRemoteConfig : BaseRemoteSO<EnergyCapOfferRemoteData>
{
    public EnergyCapOfferRemoteConfig() => key = "energy_cap_offer_config";
}

public sealed class EnergyCapOfferRemoteData
{
    public bool IsActive;

    [ValidRange(0, 10_000)]
    public int MaxEnergyCapIncreaseAmount;

    [ValidRange(0, 10_000)]
    public int InstantEnergyRewardAmount;

    [ValidRange(0, 1e9)]
    public float EnergyCapActiveTimeInSeconds;
    public TimeLineEraPair ActivationTimelineEraPair = new();
}
