using Engine;
using Game.Data;
using Game.Hero.Screens;
using Game.Levels;
using Game.Progression;
using Game.Screens;
using Game.Ui;

namespace Game.Tests.Ui;

/// <summary>The game played by hand, which ignores taps on what has just appeared or moved.</summary>
public sealed class QuickTapTests
{
    [Fact]
    public void QuickTapsOnWhatThePlayerSeesAllCount()
    {
        using var game = TestGame.Start(era: 4, isPlayedByHand: true, save: static data => (data.PlayerData.money, data.PlayerData.Diamond) = (1e9f, 1000));
        game.Wait(1);
        List<UpgradeButton> upgrades = [];
        UIManager.Instance.IdlePanel.FindAllInTree(upgrades);
        foreach (var button in upgrades.Concat(upgrades))
        {
            int level = button.SavedLevel;
            game.Tap(button);
            game.Wait(0.1f);
            Assert.True(button.SavedLevel > level);
        }

        game.Tap("Cards");
        game.Wait(Modal.AppearSeconds + 0.05f); // arrivals are noted 20 times a second
        game.Tap("1 CARD");
        Assert.Single(CardManager.Instance.SaveController.GetAllCardData());
    }

    [Fact]
    public void AfterAPageThatClosesByItselfOnlyTheMenuAnswersAtOnce()
    {
        using var game = TestGame.Start(era: 4, isPlayedByHand: true);
        game.Wait(1);
        InputBlocker.CatchLateTaps(UIManager.Instance.DialogsParent.Add(new Element()));
        Tap(UIManager.Instance.LevelStarterButton);
        Assert.False(GameManager.Instance.IsRunning);
        Tap(UIManager.Instance.Navigation.Panels.First(static panel => panel.NavigationState == NavigationState.Cards).MenuButton);
        Assert.Equal(NavigationState.Cards, UIManager.Instance.Navigation.ActivePanel.NavigationState);

        void Tap(Element element)
        {
            game.Host.Press(element.GetCanvasCenter());
            game.Wait(0.1f);
            game.Host.Release();
        }
    }

    [Fact]
    public void TheFirstTapClosesAPageAndOneTooManyOpensNoOther()
    {
        using var game = TestGame.Start(era: 4, isPlayedByHand: true, save: static data => data.PlayerData.CommonKey = 1);
        game.Wait(1);
        game.Tap("Shop");
        game.Wait(1);
        game.Tap(game.Find<ChestContainer>().CommonChestButton);
        game.WaitUntil(static () => Scenes.Find<Kit.TapToContinue>() != null);
        game.Wait(Modal.AppearSeconds + 0.05f);
        var hint = game.Find<Kit.TapToContinue>().GetCanvasCenter();
        for (int i = 0; i < 3; i++)
        {
            game.Host.Press(hint);
            game.Wait(0.1f);
            game.Host.Release();
            game.Wait(0.75f);
            Assert.False(UIManager.Instance.GetDialog<HeroChestOpeningPanel>().IsEnabled);
        }

        Assert.Equal(NavigationState.Shop, UIManager.Instance.Navigation.ActivePanel.NavigationState);
        game.Tap("Cards");
        Assert.Equal(NavigationState.Cards, UIManager.Instance.Navigation.ActivePanel.NavigationState);
    }
}
