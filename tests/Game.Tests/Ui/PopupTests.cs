using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Player;
using Game.Screens;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class PopupTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void APaidReviveResumesTheRunWithNewWarriors()
    {
        _game.PlayerData.EvolveLevel = 10;
        var popup = Die();
        CurrencyType.Diamond.Credit(100, GameMode.MainGame, CurrencyActionSource.InLevel);
        int before = GameManager.Instance.PlayerManager!.GetCrowdController().GetAliveWarriorCount();
        _game.Wait(1);
        _game.Tap(popup.ReviveButton);
        _game.Wait(0.2f);
        Assert.False(popup.Active);
        Assert.True(GameManager.Instance.IsRunning);
        var crowd = GameManager.Instance.PlayerManager.GetCrowdController();
        Assert.Equal(before + ReviveConfig.Current.ExtraWarriorCount, crowd.GetAliveWarriorCount());
        Assert.Equal(ReviveConfig.Current.ExtraWarriorLevel, crowd.Warriors[^1].Level);
    }

    [Fact]
    public void OnlyAPaidReviveMakesTheNextOneDearer()
    {
        var revives = ReviveController.Current;
        _game.SetBalance(CurrencyType.Diamond, 1000);
        float price = revives.Price;
        var popup = Die();
        _game.Wait(1);
        _game.Tap(popup.ExitButton);
        _game.WaitFor(State.LevelSuccess);
        Assert.Equal(price, revives.Price);

        LevelManager.Instance.LoadNextLevel();
        _game.WaitFor(State.Menu);
        Die();
        Assert.True(revives.TryBuy());
        Assert.True(revives.Price > price);
    }

    [Fact]
    public void AReviveWithoutDiamondsWaitsWhileThePlayerBuysSome()
    {
        var popup = Die();
        _game.SetBalance(CurrencyType.Diamond, 0);
        _game.Wait(1);
        Assert.True(popup.ReviveButton.LooksDisabled);
        _game.Tap(popup.ReviveButton);
        _game.Wait(8);
        var shop = _game.Find<ShopPopup>();
        _game.Tap("$1.99");
        _game.Wait(4);
        _game.Tap(_game.Find<RewardDisplayDialog>().ExitButton!);
        _game.Wait(1);
        Assert.Equal(1000, _game.Balance(CurrencyType.Diamond));
        if (shop.Active)
        {
            _game.Tap(shop.ExitButton);
            _game.Wait(1);
        }

        _game.Tap(popup.ReviveButton);
        _game.Wait(0.2f);
        Assert.True(GameManager.Instance.IsRunning);
        _game.RestartAfterKill();
        Assert.Equal(970, _game.Balance(CurrencyType.Diamond));
    }

    [Fact]
    public void TheRunEndsWhenTheRevivePopupTimesOut()
    {
        var popup = Die();
        _game.Wait(4.9f);
        Assert.True(popup.Active);
        Assert.Equal(State.InGame, UIManager.Instance.CurrentState);
        _game.WaitUntil(() => UIManager.Instance.CurrentState != State.InGame, timeout: 3);
        Assert.False(popup.Active);
    }

    [Fact]
    public void StartingWithoutEnergyOpensThePurchasePopup()
    {
        var energy = EnergyManager.Instance.EnergyController;
        LevelData.Current.eraIndex = 3;
        while (energy.GetCurrentEnergy() > 0)
        {
            energy.DecrementEnergy();
        }

        GameManager.Instance.StartGame();
        Assert.True(UIManager.Instance.PopupController.GetPopupByType(PopupType.PurchaseEnergy)!.Active);
        Assert.False(GameManager.Instance.IsRunning);
    }

    [Theory]
    [InlineData(PopupType.Shop, true)]
    [InlineData(PopupType.Blessings, true)]
    [InlineData(PopupType.StarterPack, false)]
    public void OnlyTheShopAndTheBlessingsCloseAtOnceAndByATapBesideThem(PopupType popupType, bool closes)
    {
        OfferManager.Instance.GetOffer<BlessingsOffer>().EnableOffer();
        OfferManager.Instance.GetOffer<BlessingsOffer>().ActivateOffer();
        var popup = UIManager.Instance.PopupController.GetPopupByType(popupType)!;
        UIManager.Instance.PopupController.TriggerPopup(popup);
        _game.Wait(0.5f);
        Assert.Equal(closes, popup.ExitButton.Active);
        _game.Host.Press(new Vector2(Screen.Size.X / 2, 20));
        _game.Host.Release();
        _game.Wait(1.5f);
        Assert.Equal(closes, !popup.IsInitialized);
        Assert.True(popup.ExitButton.Active);
    }

    private static RevivePopup Die()
    {
        GameManager.Instance.StartGame();
        GameManager.Instance.StopGame();
        UIManager.Instance.PopupController.TriggerPopupByType(PopupType.Revive);
        return (RevivePopup)UIManager.Instance.PopupController.GetPopupByType(PopupType.Revive)!;
    }
}
