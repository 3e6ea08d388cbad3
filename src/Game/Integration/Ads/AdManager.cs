using Engine;

namespace Game;

/// <summary>Starts the advertisements and owns the three kinds of them.</summary>
public sealed class AdManager : Singleton<AdManager>
{
    public AdManager()
    {
        BannerService = new(AdRuntimeConfig);
        InterstitialService = new(AdRuntimeConfig);
        RewardedService = new(AdRuntimeConfig);
    }

    /// <summary>Who pays out in place of a video sets its time there.</summary>
    public AdRuntimeConfig AdRuntimeConfig { get; } = new();

    public BannerService BannerService { get; }

    public InterstitialService InterstitialService { get; }

    public RewardedService RewardedService { get; }

    public RwSourcesContainer RWSourcesContainer => RwSourcesContainer.Current;

    private static AdData AdData => DataManager.Instance.GetSaveableData<AdData>();

    private static AdRemoteConfig RemoteConfig => ConfigurationManager.Instance.ConfigurationSO.AdRemoteConfig;

    public void Init()
    {
        PavlorAdvertisementManager.OnPavlorAdsSdkInitializedEvent += OnSdkInit;
        PavlorAdvertisementManager.OnPavlorAdsAdLoadedEvent += OnBannerLoaded;
        AdRuntimeConfig.Init();
        var advertisements = Object.GetOrAdd<PavlorAdvertisementManager>();
        advertisements.Init(isDebugEnabled: false);
        InterstitialService.Init();
        RewardedService.Init(advertisements);
    }

    public void EnableAds() => AdData.SetAds(true);

    public void DisableAds() => AdData.SetAds(false);

    /// <summary>Whether the player has come so far that films may interrupt the game, so that being rid of them is worth an offer.</summary>
    public bool CanShowForcedAds() => InterstitialService.IsPastStart(RemoteConfig);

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
