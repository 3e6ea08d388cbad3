using Engine;

namespace Game.Tests;

public sealed class PopupTests : IDisposable
{
    private readonly Host _host = new(new HostOptions { Game = typeof(BootScene).Assembly });

    public PopupTests()
    {
        GameProgram.Start(_host);
        _host.RunUntil(() => Scenes.Find<BootInitializer>() != null);
        _host.RunUntil(() => UIManager.Instance.CurrentState == State.Menu, atMost: 10);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void APaidReviveGoesOnWithNewWarriors()
    {
        var popup = Die();
        CurrencyManager.Instance.IncreaseCurrencyNonMultiplier(new(CurrencyType.Diamond, 100, GameMode.MainGame, CurrencyActionSource.InLevel));
        int before = GameManager.Instance.PlayerManager!.GetCrowdController().GetAliveWarriorCount();
        _host.Run(1);
        _host.Tap(popup.ReviveButton);
        _host.Run(0.2f);
        Assert.False(popup.Active);
        Assert.True(GameManager.Instance.IsRunning);
        Assert.Equal(before + 5, GameManager.Instance.PlayerManager.GetCrowdController().GetAliveWarriorCount());
    }

    [Fact]
    public void WithoutAnAnswerTheRunEnds()
    {
        var popup = Die();
        _host.Run(4.9f);
        Assert.True(popup.Active);
        Assert.Equal(State.InGame, UIManager.Instance.CurrentState);
        _host.RunUntil(() => UIManager.Instance.CurrentState != State.InGame, atMost: 3);
        Assert.False(popup.Active);
    }

    [Fact]
    public void WithoutEnergyTheGameOffersSome()
    {
        var energy = EnergyManager.Instance.EnergyController;
        DataManager.Instance.GetSaveableData<LevelData>().eraIndex = 3;
        while (energy.GetCurrentEnergy() > 0)
        {
            energy.DecrementEnergy();
        }

        GameManager.Instance.StartGame();
        Assert.True(UIManager.Instance.PopupController.GetPopupByType(PopupType.PurchaseEnergy)!.Active);
        Assert.False(GameManager.Instance.IsRunning);
    }

    private static RevivePopup Die()
    {
        GameManager.Instance.StartGame();
        GameManager.Instance.StopGame();
        UIManager.Instance.PopupController.TriggerPopupByType(PopupType.Revive);
        return (RevivePopup)UIManager.Instance.PopupController.GetPopupByType(PopupType.Revive)!;
    }
}
