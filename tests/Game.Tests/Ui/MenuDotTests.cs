using Game.Data;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class MenuDotTests
{
    [Fact]
    public void ADotGoesOnceThePlayerHasSeenWhatItAnnounced()
    {
        using var game = TestGame.StartLate();
        var navigation = UIManager.Instance.Navigation;
        game.SetBalance(CurrencyType.CardPack, 1);
        game.Wait(1);
        var announced = navigation.Panels.Where(static panel => panel.MenuButton.HasNews).ToList();
        Assert.True(announced.Count > 2);
        foreach (var panel in announced)
        {
            navigation.SlideTo(panel.NavigationState);
            game.Wait(1);
            navigation.SlideTo(NavigationState.Home);
            game.Wait(1);
        }

        Assert.DoesNotContain(announced, static panel => panel.MenuButton.IsIndicatorOn);
        UIManager.Instance.EnterInGameState();
        UIManager.Instance.EnterMenuState();
        game.Wait(1);
        Assert.DoesNotContain(announced, static panel => panel.MenuButton.IsIndicatorOn);
    }

    [Fact]
    public void TheMenuAnnouncesAFewPanelsAtATimeAndAllOfThemInTurn()
    {
        using var game = TestGame.StartLate();
        game.SetBalance(CurrencyType.CardPack, 1);
        HashSet<NavigationState> announced = [];
        for (int visit = 0; visit < 3; visit++)
        {
            UIManager.Instance.EnterInGameState();
            UIManager.Instance.EnterMenuState();
            game.Wait(1);
            var lit = UIManager.Instance.Navigation.Panels.Where(static panel => panel.MenuButton.IsIndicatorOn).ToList();
            Assert.Equal(2, lit.Count);
            announced.UnionWith(lit.Select(static panel => panel.NavigationState));
        }

        Assert.True(announced.Count > 2);
    }
}
