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
        var cards = UIManager.Instance.Navigation.Panels.Single(static panel => panel.NavigationState == NavigationState.Cards);
        UIManager.Instance.Navigation.SlideTo(NavigationState.Cards);
        game.Wait(1);
        Assert.True(cards.MenuButton.Dot.Active);
        UIManager.Instance.Navigation.SlideTo(NavigationState.Home);
        game.Wait(1);
        Assert.True(cards.MenuButton.Dot.Active);
    }
}
