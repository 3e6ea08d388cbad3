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
        var announced = navigation.Panels.Where(static panel => panel.MenuButton.IsIndicatorOn).ToList();
        Assert.True(announced.Count > 3);
        foreach (var panel in announced)
        {
            navigation.SlideTo(panel.NavigationState);
            game.Wait(1);
            navigation.SlideTo(NavigationState.Home);
            game.Wait(1);
        }

        Assert.DoesNotContain(announced, static panel => panel.MenuButton.IsIndicatorOn);
    }
}
