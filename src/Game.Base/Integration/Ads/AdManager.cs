using Game.Core;

namespace Game.Integration;

/// <summary>Initializes the ad network and owns the banner, interstitial and rewarded services.</summary>
public sealed class AdManager : Singleton<AdManager>
{
    public AdManager()
    {
        BannerService = new(AdRuntimeConfig);
        InterstitialService = new(AdRuntimeConfig);
        RewardedService = new(AdRuntimeConfig);
    }

    /// <summary>Holds the time of the last ad; rewards paid without a video set it too.</summary>
    public AdRuntimeConfig AdRuntimeConfig { get; } = new();

    public BannerService BannerService { get; }

    public InterstitialService InterstitialService { get; }

    public RewardedService RewardedService { get; }

    /// <summary>False if no banners or interstitials exist, so that their removal must not be sold.</summary>
    public bool HasForcedAds => PavlorAdvertisementManager.Instance.Network.HasForcedAds;

    public void Init()
    {
        PavlorAdvertisementManager.OnPavlorAdsSdkInitializedEvent += OnSdkInit;
        PavlorAdvertisementManager.OnPavlorAdsAdLoadedEvent += OnBannerLoaded;
        AdRuntimeConfig.Init();
        var advertisements = PavlorAdvertisementManager.Instance;
        advertisements.Init();
        InterstitialService.Init();
        RewardedService.Init(advertisements);
    }

    public void EnableAds() => AdData.Current.SetAds(true);

    public void DisableAds() => AdData.Current.SetAds(false);

    public bool CanShowForcedAds() => HasForcedAds && InterstitialService.IsGracePeriodOver;

    protected override void OnDestroyed()
    {
        PavlorAdvertisementManager.OnPavlorAdsSdkInitializedEvent -= OnSdkInit;
        PavlorAdvertisementManager.OnPavlorAdsAdLoadedEvent -= OnBannerLoaded;
        InterstitialService.Exit();
        RewardedService.Exit();
    }

    private void OnSdkInit()
    {
        BannerService.LoadBanner();
        AdRuntimeConfig.isSDKInitialized = true;
    }

    private void OnBannerLoaded() => AdRuntimeConfig.isBannerLoaded = true;
}
