/*
 * Checks interstitials, banners and rewarded videos against ThreadedAdNetwork, a network that the
 * tests control. Report sends its events, but the game handles them only on a later frame, so
 * tests call Host.Step or Wait before they expect a result. The constructor prepares the economy
 * and the ad managers without a full boot, and xUnit runs it anew for each case. Limits and dates
 * are set directly in the save or the remote settings.
 */
using Engine;
using Game.App;
using Game.Core;
using Game.Integration;

namespace Game.Tests.Integration;

/// <summary>Ads from an external network, whose callbacks arrive asynchronously on other threads.</summary>
public sealed class AdServiceTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutBoot();
    private readonly ThreadedAdNetwork _network = new();
    private readonly VaskDB _save;

    public AdServiceTests()
    {
        Ombrelux.Init();
        _save = _game.StartEconomy();
        // Set before AdManager.Init, so that loading starts on the test network.
        PavlorAdvertisementManager.Instance.Network = _network;
        AdManager.Instance.Init();
    }

    private static AdRemoteConfig RemoteSettings => Settings.Get<AdRemoteConfig>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// With an interval of 30, a gap of 29.5 is already enough while 28.9 is not. A last time of 0
    /// means that no ad has been shown, so even a gap of 5 is ready.
    /// </summary>
    [Theory]
    [InlineData(100, 129.5f, true)]
    [InlineData(100, 128.9f, false)]
    [InlineData(0, 5, true)]
    [InlineData(0, 500, true)]
    public void InterstitialsRespectTheDisplayInterval(float last, float now, bool isReady)
    {
        RemoteSettings.interstitialDisplayInterval = 30;
        var runtime = new AdRuntimeConfig { lastTimeAdDisplayed = last };
        Assert.Equal(isReady, new InterstitialService(runtime).IsTimerReady(now));
    }

    /// <summary>
    /// The level rule needs level 2 and ignores the time since install; the time rule needs more
    /// than 30 minutes, so exactly 30 gives nothing and 30.1 gives one. Players with ads turned off
    /// get none either way.
    /// </summary>
    [Theory]
    [InlineData(true, 1, 100, true, 0)]
    [InlineData(true, 2, 0, true, 1)]
    [InlineData(true, 2, 0, false, 0)]
    [InlineData(false, 1, 30, true, 0)]
    [InlineData(false, 1, 30.1, true, 1)]
    public void NewAndAdFreePlayersGetNoInterstitials(bool byLevel, int level, double minutesSinceInstall, bool isAdsEnabled, int interstitials)
    {
        RemoteSettings.useLevelBasedInterstitialShowLogic = byLevel;
        _save.LevelData.globalLevelIndex = level;
        _save.AppUsageData.firstInstallTime = Time.LocalNow.DateTime.AddMinutes(-minutesSinceInstall);
        _save.AdData.isAdsEnabled = isAdsEnabled;
        _network.Report(AdNetworkEvent.InterstitialLoaded);
        _game.Wait(2);
        AdManager.Instance.InterstitialService.Trigger();
        _game.Host.Step();
        // Another ad is loaded, so the second trigger is refused for the interval and not for want
        // of an ad.
        _network.Report(AdNetworkEvent.InterstitialLoaded);
        _game.Host.Step();
        AdManager.Instance.InterstitialService.Trigger(); // too soon after the first
        Assert.Equal(interstitials, _network.Interstitials);
    }

    /// <summary>
    /// The first call comes before the load has been delivered and shows nothing. Banners drops
    /// back to 0 after hiding, and with ads disabled a further call leaves it there.
    /// </summary>
    [Fact]
    public void TheBannerShowsOnlyAfterLoading()
    {
        var banners = AdManager.Instance.BannerService;
        banners.ShowBanner();
        Assert.Equal(0, _network.Banners);
        _game.Host.Step();
        _game.Host.Step();
        banners.ShowBanner();
        Assert.Equal(1, _network.Banners);
        banners.HideBanner();
        AdManager.Instance.DisableAds();
        banners.ShowBanner();
        Assert.Equal(0, _network.Banners);
    }

    /// <summary>
    /// The network may send several events for one video: a reward followed by two closings still
    /// counts as one Finished, and a failure followed by a closing stays Failed. Closing without a
    /// reward means Skipped.
    /// </summary>
    [Theory]
    [InlineData(PavlorRewardedAdResult.Finished, AdNetworkEvent.RewardedVideoReceivedReward, AdNetworkEvent.RewardedVideoClosed, AdNetworkEvent.RewardedVideoClosed)]
    [InlineData(PavlorRewardedAdResult.Skipped, AdNetworkEvent.RewardedVideoClosed)]
    [InlineData(PavlorRewardedAdResult.Failed, AdNetworkEvent.RewardedVideoFailedToPlay, AdNetworkEvent.RewardedVideoClosed)]
    public void ARewardedVideoReportsExactlyOneResult(PavlorRewardedAdResult result, params AdNetworkEvent[] events)
    {
        var results = new List<PavlorRewardedAdResult>();
        RewardedService.OnRWAdWatched += (_, end) => results.Add(end);
        var service = AdManager.Instance.RewardedService;
        var source = RwSourcesContainer.Current.TowerTicket;
        // Delivers the loaded video; without this frame Trigger would answer IntegrationNotReady.
        _game.Host.Step();
        float before = _save.PlayerData.TowerTicket;
        Assert.Equal(RwTriggerResponseType.ShowAdVideo, service.Trigger(source, null));
        _network.Report(events);
        Assert.Empty(results); // callbacks are delivered on the next frame
        _game.Host.Step();
        Assert.Equal([result], results);
        // Only a finished video pays its ticket.
        Assert.Equal(before + (result == PavlorRewardedAdResult.Finished ? 1 : 0), _save.PlayerData.TowerTicket);
    }

    /// <summary>A tier that failed to load is requested again later.</summary>
    [Fact]
    public void TheHighestLoadedAdTierIsShown()
    {
        _game.Host.Step();
        // Drops the requests made by the constructor, so the list starts with those of the new
        // tiers.
        _network.Loads.Clear();
        var settings = ServiceSettings.Current.Advertisements;
        settings.InterstitialTiers = ["interstitial high", "interstitial mid", "interstitial normal"];
        settings.RewardedTiers = ["rewarded high", "rewarded mid", "rewarded normal"];
        var advertisements = PavlorAdvertisementManager.Instance;
        advertisements.Init();
        _game.Host.Step();
        Assert.Equal(["interstitial high", "interstitial mid", "interstitial normal", "rewarded high", "rewarded mid", "rewarded normal"], _network.Loads);
        Assert.Equal(6, _network.Parameters.Count(parameter => parameter.EndsWith("disable_auto_retries=true")));

        Assert.False(advertisements.IsInterstitialReady());
        _network.ReportForUnit("interstitial high", AdNetworkEvent.InterstitialFailed);
        // The lower tier is reported first, so picking the middle one shows that rank counts and
        // not the order of arrival.
        _network.ReportForUnit("interstitial normal", AdNetworkEvent.InterstitialLoaded);
        _network.ReportForUnit("interstitial mid", AdNetworkEvent.InterstitialLoaded);
        _game.Host.Step();
        Assert.True(advertisements.IsInterstitialReady());
        // Asking for readiness already sends this event, with the unit that would be shown.
        Assert.Equal(("OnInterstitialUserShowCall", "interstitial mid"), (SentEvent.Last().Name, SentEvent.Last().Values["ad_unit"]));
        advertisements.ShowInterstitial(InterstitialAdSource.LevelComplete);
        Assert.Equal("interstitial mid", _network.Shown);
        _game.Host.Step();
        advertisements.ShowInterstitial(InterstitialAdSource.LevelComplete);
        Assert.Equal("interstitial normal", _network.Shown);
        _game.Wait(5.1f);
        // Skips the six first requests. The two shown units are requested again, and the failed
        // high tier follows once its delay has passed.
        Assert.Equal(["interstitial mid", "interstitial normal", "interstitial high"], _network.Loads[6..]);

        // With nothing to show in the upper two tiers, the video falls through to the normal one.
        _network.Empty.UnionWith(["rewarded high", "rewarded mid"]);
        Assert.True(advertisements.ShowRewardedVideo(RewardedAdCategory.Other, RewardedAdSource.Other, "item"));
        Assert.Equal("rewarded normal", _network.Shown);
    }

    /// <summary>
    /// A video can be missing because it has not loaded yet or because the network has none. Both
    /// give the same answer, play nothing and leave the daily amount of two untouched.
    /// </summary>
    [Fact]
    public void AnUnavailableVideoIsReportedAndNotCounted()
    {
        var service = AdManager.Instance.RewardedService;
        var source = RwSourcesContainer.Current.TowerTicket;
        Assert.Equal(RwTriggerResponseType.IntegrationNotReady, service.Trigger(source, null));
        _game.Host.Step();
        _network.IsRewardedVideoReady = false;
        Assert.Equal(RwTriggerResponseType.IntegrationNotReady, service.Trigger(source, null));
        Assert.Equal("ad_type=rewarded source=tower_ticket", string.Join(' ', SentEvent.Last().Values.Select(pair => $"{pair.Key}={pair.Value}")));
        Assert.Equal((0, 2), (_network.Videos, service.GetLeftRwDailyAmount(source)));

        _network.IsRewardedVideoReady = true;
        _save.AdData.GetDataByGUID(source.Guid).DailyCount = 2;
        Assert.Equal(RwTriggerResponseType.DailyLimitReached, service.Trigger(source, null));
        // The limit is kept per source, so another source can still show a video.
        Assert.Equal(RwTriggerResponseType.ShowAdVideo, service.Trigger(Tables.Get<RWAdSource>("ads/damage_blessing"), null));
    }

    /// <summary>
    /// Init pulls a reset date that lies ahead of the clock back to today and keeps the day's
    /// count. The count returns to zero when the next day begins, which a date left in the future
    /// could hold up.
    /// </summary>
    [Fact]
    public void AFutureResetDateIsClampedToToday()
    {
        _save.AdData.lastRewardedAdResetDate = new(2030, 1, 1);
        _save.AdData.IncrementDailyCount(SerializableGuid.Empty);
        AdManager.Instance.RewardedService.RWDailyCalculator.Init();
        Assert.Equal((new DateTime(2026, 3, 10), 1), (_save.AdData.lastRewardedAdResetDate, _save.AdData.GetDataByGUID(SerializableGuid.Empty).DailyCount));
        _game.AdvanceClock(TimeSpan.FromDays(1));
        Assert.Equal(0, _save.AdData.GetDataByGUID(SerializableGuid.Empty).DailyCount);
    }
}
