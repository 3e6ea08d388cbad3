using Game.Data;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class MenuDotTests
{
    [Fact]
    public void EveryPanelWithSomethingToDoHasADotAlsoOnceItWasSeen()
    {
        using var game = TestGame.StartLate();
        game.SetBalance(CurrencyType.CardPack, 1);
        game.Wait(1);
        Assert.True(UIManager.Instance.Navigation.Panels.Count(static panel => panel.MenuButton.Dot.Active) > 2);
        var cards = Panel(NavigationState.Cards);
        UIManager.Instance.Navigation.SlideTo(NavigationState.Cards);
        game.Wait(1);
        Assert.True(cards.MenuButton.Dot.Active);
        UIManager.Instance.Navigation.SlideTo(NavigationState.Home);
        game.Wait(1);
        Assert.True(cards.MenuButton.Dot.Active);
    }

    [Fact]
    public void TheHeroPanelHasNoDotWhileItIsShown()
    {
        using var game = TestGame.StartLate();
        game.Wait(1);
        var hero = Panel(NavigationState.Hero);
        Assert.True(hero.MenuButton.Dot.Active);
        UIManager.Instance.Navigation.SlideTo(NavigationState.Hero);
        game.Wait(1);
        game.SetBalance(CurrencyType.PetEgg, 5);
        Assert.False(hero.MenuButton.Dot.Active);
        UIManager.Instance.Navigation.SlideTo(NavigationState.Home);
        game.Wait(1);
        Assert.True(hero.MenuButton.Dot.Active);
    }

    private static SlidingPanelBase Panel(NavigationState state) => UIManager.Instance.Navigation.Panels.Single(panel => panel.NavigationState == state);
}
