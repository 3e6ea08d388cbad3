using Engine;

namespace Game.Tests;

public sealed class BootTests : IDisposable
{
    private readonly Host _host = new(new HostOptions { Game = typeof(BootScene).Assembly });

    public void Dispose() => _host.Dispose();

    [Fact]
    public void StartsEveryManagerInItsOrderAndReachesTheMenuInAFewFrames()
    {
        GameProgram.Start(_host);
        _host.RunUntil(() => Scenes.Find<BootInitializer>() != null);
        Assert.Null(Scenes.Find<LevelManager>());
        _host.RunUntil(() => UIManager.Instance.CurrentState == State.Menu, atMost: 1);

        Assert.Equal(
            [
                "DataManager", "ConfigurationManager", "OmbreluxIntegrationManager", "AppManager",
                "AdManager", "NotificationManager", "AppRatingManager", "ObjectPoolManager", "DamageNumbersManager", "SocialManager",
                "DataDailyCalculator", "EnergyManager", "CurrencyManager",
                "HeroManager", "TimelinePassManager", "TowerManager", "MineManager", "ChampionsManager",
                "PetsManager",
                "CardManager", "AbilityManager", "OfferManager", "TalentManager", "TimelineAddressableManager",
                "PlayerRatingCalculator", "UIManager", "TutorialManager", "FocusManager",
            ],
            Scenes.Find<BootInitializer>()!.Calls);
        Assert.False(LoadingPanel.Instance.IsShown);
    }
}
