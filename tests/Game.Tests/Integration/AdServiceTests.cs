using Engine;

namespace Game.Tests;

/// <summary>Advertisements of a network outside: they come on other threads and at their own time.</summary>
public sealed class AdServiceTests : IDisposable
{
    private readonly DataRun _run = new();
    private readonly ThreadedAdNetwork _network = new();
    private readonly VaskDB _game;

    public AdServiceTests()
    {
        Ombrelux.Init();
        _game = _run.StartEconomy();
        var advertisements = new PavlorAdvertisementManager { Network = _network };
        Scenes.Add(new SceneObject { Components = [advertisements, new AdManager()] });
        AdManager.Instance.Init();
    }

    private static AdRemoteConfig Settings => ConfigurationManager.Instance.ConfigurationSO.AdRemoteConfig;

    public void Dispose() => _run.Dispose();

    [Theory]
    [InlineData(100, 129.5f, true)]
    [InlineData(100, 128.9f, false)]
    [InlineData(0, 5, true)]
    [InlineData(0, 500, true)]
    public void AFilmComesAfterAPause(float last, float now, bool isReady)
    {
        Settings.interstitialDisplayInterval = 30;
        var runtime = new AdRuntimeConfig { lastTimeAdDisplayed = last };
        Assert.Equal(isReady, new InterstitialService(runtime).IsTimerReady(now));
    }

    [Theory]
    [InlineData(true, 9, 100, true, 0)]
    [InlineData(true, 10, 0, true, 1)]
    [InlineData(true, 10, 0, false, 0)]
    [InlineData(false, 1, 30, true, 0)]
    [InlineData(false, 1, 30.1, true, 1)]
    public void NewPlayersAndThoseWhoPaidAreLeftAlone(bool byLevel, int level, double minutesSinceInstall, bool isAdsEnabled, int films)
    {
        (Settings.useLevelBasedInterstitialShowLogic, _game.LevelData.globalLevelIndex) = (byLevel, level);
        _game.AppUsageData.firstInstallTime = Time.LocalNow.DateTime.AddMinutes(-minutesSinceInstall);
        _game.AdData.isAdsEnabled = isAdsEnabled;
        _network.Report(AdNetworkEvent.InterstitialLoaded);
        _run.Host.Run(2);
        AdManager.Instance.InterstitialService.Trigger();
        _run.Host.Step();
        _network.Report(AdNetworkEvent.InterstitialLoaded);
        _run.Host.Step();
        AdManager.Instance.InterstitialService.Trigger(); // too soon after the first
        Assert.Equal(films, _network.Interstitials);
    }

    [Fact]
    public void TheBannerComesOnceItIsLoaded()
    {
        var banners = AdManager.Instance.BannerService;
        banners.ShowBanner();
        Assert.Equal(0, _network.Banners);
        _run.Host.Step();
        _run.Host.Step();
        banners.ShowBanner();
        Assert.Equal(1, _network.Banners);
        banners.HideBanner();
        AdManager.Instance.DisableAds();
        banners.ShowBanner();
        Assert.Equal(0, _network.Banners);
    }

    [Theory]
    [InlineData(PavlorRewardedAdResult.Finished, AdNetworkEvent.RewardedVideoReceivedReward, AdNetworkEvent.RewardedVideoClosed, AdNetworkEvent.RewardedVideoClosed)]
    [InlineData(PavlorRewardedAdResult.Skipped, AdNetworkEvent.RewardedVideoClosed)]
    [InlineData(PavlorRewardedAdResult.Failed, AdNetworkEvent.RewardedVideoFailedToPlay, AdNetworkEvent.RewardedVideoClosed)]
    public void AVideoHasOneEndWhateverTheNetworkReports(PavlorRewardedAdResult result, params AdNetworkEvent[] events)
    {
        var results = new List<PavlorRewardedAdResult>();
        RewardedService.OnRWAdWatched += (_, end) => results.Add(end);
        var service = AdManager.Instance.RewardedService;
        var source = RwSourcesContainer.Current.TowerTicket;
        _run.Host.Step();
        float before = _game.PlayerData.TowerTicket;
        Assert.Equal(RwTriggerResponseType.ShowAdVideo, service.Trigger(source, null));
        _network.Report(events);
        Assert.Empty(results); // the game hears of it between two frames
        _run.Host.Step();
        Assert.Equal([result], results);
        Assert.Equal(before + (result == PavlorRewardedAdResult.Finished ? 1 : 0), _game.PlayerData.TowerTicket);
    }

    /// <summary>The dearest tier that has an advertisement is shown; one that has none is asked again later.</summary>
    [Fact]
    public void TheDearestLoadedTierIsShown()
    {
        _run.Host.Step();
        _network.Loads.Clear();
        var settings = ServiceSettings.Current.Advertisements;
        (settings.InterstitialTiers, settings.RewardedTiers) = (["film high", "film mid", "film normal"], ["rewarded high", "rewarded mid", "rewarded normal"]);
        var advertisements = PavlorAdvertisementManager.Instance;
        advertisements.Init(isDebugEnabled: false);
        _run.Host.Step();
        Assert.Equal(["film high", "film mid", "film normal", "rewarded high", "rewarded mid", "rewarded normal"], _network.Loads);
        Assert.Equal(6, _network.Parameters.Count(parameter => parameter.EndsWith("disable_auto_retries=true")));

        Assert.False(advertisements.IsInterstitialReady());
        _network.ReportOf("film high", AdNetworkEvent.InterstitialFailed);
        _network.ReportOf("film normal", AdNetworkEvent.InterstitialLoaded);
        _network.ReportOf("film mid", AdNetworkEvent.InterstitialLoaded);
        _run.Host.Step();
        Assert.True(advertisements.IsInterstitialReady());
        Assert.Equal(("OnInterstitialUserShowCall", "film mid"), (SentEvent.Last().Name, SentEvent.Last().Values["ad_unit"]));
        advertisements.ShowInterstitial(InterstitialAdSource.LevelComplete);
        Assert.Equal("film mid", _network.Shown);
        _run.Host.Step();
        advertisements.ShowInterstitial(InterstitialAdSource.LevelComplete);
        Assert.Equal("film normal", _network.Shown);
        _run.Host.Run(5.1f);
        Assert.Equal(["film mid", "film normal", "film high"], _network.Loads[6..]);

        _network.Empty.UnionWith(["rewarded high", "rewarded mid"]);
        Assert.True(advertisements.ShowRewardedVideo(RewardedAdCategory.Other, RewardedAdSource.Other, "item"));
        Assert.Equal("rewarded normal", _network.Shown);
    }

    [Fact]
    public void WithoutAVideoThePlayerIsToldAndNothingIsCounted()
    {
        var service = AdManager.Instance.RewardedService;
        var source = RwSourcesContainer.Current.TowerTicket;
        Assert.Equal(RwTriggerResponseType.IntegrationNotReady, service.Trigger(source, null));
        _run.Host.Step();
        _network.IsRewardedVideoReady = false;
        Assert.Equal(RwTriggerResponseType.IntegrationNotReady, service.Trigger(source, null));
        Assert.Equal("ad_type=rewarded source=tower_ticket", string.Join(' ', SentEvent.Last().Values.Select(pair => $"{pair.Key}={pair.Value}")));
        Assert.Equal((0, 2), (_network.Videos, service.GetLeftRwDailyAmount(source)));

        _network.IsRewardedVideoReady = true;
        _game.AdData.GetDataByGUID(source.Guid).DailyCount = 2;
        Assert.Equal(RwTriggerResponseType.DailyLimitReached, service.Trigger(source, null));
        Assert.Equal(RwTriggerResponseType.ShowAdVideo, service.Trigger(Tables.Get<RWAdSource>("ads/damage_blessing"), null));
    }

    [Fact]
    public void AResetDateAheadOfTodayIsPulledBack()
    {
        _game.AdData.lastRewardedAdResetDate = new(2030, 1, 1);
        _game.AdData.IncrementDailyCount(SerializableGuid.Empty);
        AdManager.Instance.RewardedService.RWDailyCalculator.Init();
        Assert.Equal((new DateTime(2026, 3, 10), 1), (_game.AdData.lastRewardedAdResetDate, _game.AdData.GetDataByGUID(SerializableGuid.Empty).DailyCount));
        _run.Clock.Advance(TimeSpan.FromDays(1));
        _run.Host.Run(1.1f);
        Assert.Equal(0, _game.AdData.GetDataByGUID(SerializableGuid.Empty).DailyCount);
    }
}
