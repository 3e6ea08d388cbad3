using Game.Data;
using Game.Levels.Screens;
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
        var announced = navigation.Panels.Where(static panel => panel.MenuButton.Dot.HasNews).ToList();
        Assert.True(announced.Count > 2);
        foreach (var panel in announced)
        {
            navigation.SlideTo(panel.NavigationState);
            game.Wait(1);
            navigation.SlideTo(NavigationState.Home);
            game.Wait(1);
        }

        Assert.DoesNotContain(announced, static panel => panel.MenuButton.Dot.Active);
        UIManager.Instance.EnterInGameState();
        UIManager.Instance.EnterMenuState();
        game.Wait(1);
        Assert.DoesNotContain(announced, static panel => panel.MenuButton.Dot.Active);
    }

    [Fact]
    public void TheHomeScreenAnnouncesOnePlaceAtATimeAndAllOfThemInTurn()
    {
        using var game = TestGame.StartLate();
        game.SetBalance(CurrencyType.CardPack, 1);
        HashSet<NewsDot> announced = [];
        for (int visit = 0; visit < 5; visit++)
        {
            UIManager.Instance.EnterInGameState();
            UIManager.Instance.EnterMenuState();
            game.Wait(1);
            Assert.True(announced.Add(UIManager.Instance.Navigation.Panels.SelectMany(static panel => panel.NewsDots).Single(static dot => dot.Active)));
        }

        Assert.Contains(announced, UIManager.Instance.Navigation.Panels.OfType<HomePanel>().Single().NewsDots.Contains);
    }

    [Fact]
    public void ADotLeadsToTheTabThatHasLitIt()
    {
        using var game = TestGame.Start(timeline: 2, era: 2, save: static data => data.PlayerData.PetCurrencies[CurrencyType.PetEgg] = 1);
        var pets = UIManager.Instance.Navigation.GetTab(NavigationState.Pets)!;
        for (int visit = 0; visit < 9 && !pets.Panel.MenuButton.Dot.Active; visit++)
        {
            UIManager.Instance.EnterInGameState();
            UIManager.Instance.EnterMenuState();
            game.Wait(1);
        }

        game.TapAndWait(pets.Panel.MenuButton);
        Assert.True(pets.IsFocused);
    }
}
