/*
 * Runs a level with and without the ad settings in the store and checks that banner and
 * interstitial appear just with them. The steps build on each other: the banner is checked during
 * the run, the interstitial after its end.
 */
using Engine;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;

namespace Game.Tests.Integration;

/// <summary>The game's own banner and interstitial, which the publisher's settings turn on.</summary>
public sealed class HouseAdTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABannerAccompaniesTheRunAndAnInterstitialFollowsItIfTheSettingsAskForThem(bool areOn)
    {
        using var game = TestGame.Start(era: 3, store: areOn ? TestGame.StoreWithAds() : null);
        game.Data.LevelData.globalLevelIndex = 300;
        game.StartRun();
        game.Wait(0.1f);
        Assert.Equal(areOn, Scenes.Find<HouseBanner>() != null);

        // No time passes between this call and the check, so the banner has to go at once,
        // whatever the delay.
        GameManager.Instance.EndGame(delay: 100);
        Assert.Null(Scenes.Find<HouseBanner>());
        AdManager.Instance.InterstitialService.Trigger();
        game.Wait(0.5f);
        Assert.Equal(areOn, Scenes.Find<RewardedVideoCard>() != null);
        game.Wait(RewardedVideoCard.Duration);
        Assert.Null(Scenes.Find<RewardedVideoCard>());

        AdManager.Instance.InterstitialService.Trigger(); // too soon
        game.Wait(0.5f);
        Assert.Null(Scenes.Find<RewardedVideoCard>());
    }
}
