using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Integration.Screens;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Screens;
using Game.Ui;

namespace Game.Tests.Ui;

/// <summary>The energy counter on the home screen.</summary>
public sealed class EnergyLabelTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start(era: 2);

    public void Dispose() => _game.Dispose();

    private static EnergyData Data => EnergyData.Current;

    private static EnergyLabel Label => UIManager.Instance.MainCanvas.FindInTree<EnergyLabel>(includeInactive: true)!;

    [Fact]
    public void TheLabelIsHiddenWhileLevelsAreFree()
    {
        Assert.True(Label.Active);
        _game.GoTo(level: 2, era: 1);
        Assert.False(Label.Active);
    }

    [Fact]
    public void ARunCostsOneEnergyAndStartsTheCountdown()
    {
        Assert.Equal(("15", "MAX", false), (Label.Text, Label.Counter, Label.IsCounting));
        var cost = UIManager.Instance.MainCanvas.FindInTree<EnergyLabelAnimation>(includeInactive: true)!;
        _game.Tap(UIManager.Instance.LevelStarterButton);
        Assert.Equal((false, true), (Label.Active, cost.Active));
        _game.Wait(2);
        Assert.False(cost.Active);
        GameManager.Instance.ContinueGame();
        Assert.False(cost.Active); // a revive costs no energy

        _game.GoTo(level: 2, era: 2);
        SetLastRegeneration(secondsAgo: 240);
        Assert.Equal(("14", true), (Label.Text, Label.IsCounting));
        Assert.Matches("^(01:00|00:5.)$", Label.Counter);
        SetLastRegeneration(secondsAgo: 300);
        Assert.Equal(("15", "MAX", false), (Label.Text, Label.Counter, Label.IsCounting));
    }

    [Fact]
    public void TheLabelCountsUpOnlyAsParticlesArrive()
    {
        Data.EnergyAtLastResetDate = 10;
        Label.RefreshCounter();
        Data.EnergyAtLastResetDate = 18;
        Fly(0);
        Fly(5);
        _game.Wait(0.3f);
        Fly(3);
        EnergyManager.Instance.EnergyController.IncrementEnergyAndUpdateUI(0); // the counter must not run ahead
        Assert.Equal("10", Label.Text);
        _game.WaitUntil(() => Label.Text != "10", timeout: 2);
        Assert.Equal("15", Label.Text);
        _game.WaitUntil(() => Label.Text != "15", timeout: 2);
        Assert.Equal("18", Label.Text);
    }

    [Fact]
    public void EarnedEnergyThatHasNotArrivedDoesNotCallTheOldAmountFull()
    {
        _game.Tap(UIManager.Instance.LevelStarterButton);
        _game.GoTo(level: 2, era: 2);
        EnergyManager.Instance.EnergyController.IncrementEnergy(5, EnergySource.Default);
        _game.AdvanceClock(TimeSpan.FromSeconds(2));
        Assert.Equal(("14", true), (Label.Text, Label.IsCounting));

        Fly(5);
        _game.WaitUntil(() => Label.Text == "19", timeout: 2);
        _game.AdvanceClock(TimeSpan.FromSeconds(2));
        Assert.Equal("MAX", Label.Counter);
    }

    [Fact]
    public void EnergyGainedOverAnotherPanelShowsAtHome()
    {
        UIManager.Instance.Navigation.SlideTo(NavigationState.Hero);
        _game.Wait(1);
        EnergyManager.Instance.EnergyController.IncrementEnergy(15, EnergySource.IAP);
        Fly(15);
        _game.Wait(1);
        UIManager.Instance.Navigation.SlideTo(NavigationState.Home);
        _game.Wait(1);
        Assert.Equal("30", Label.Text);
    }

    [Fact]
    public void EraUnlockEnergyIsAddedOnce()
    {
        _game.GoTo(level: 1, era: 3);
        _game.LevelData.UnclaimedStage = CompletedStage.Era;
        UIManager.Instance.ChangeState(State.EraUnlock);
        _game.Wait(3.5f);
        Assert.Equal("15", Label.Text);
        _game.Tap(_game.Find<ContinueButton>());
        _game.WaitFor(State.Menu);
        Assert.Equal($"{Data.EnergyAtLastResetDate}", Label.Text);
        Assert.True(Data.EnergyAtLastResetDate > 15);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NewEnergyShowsOnTheLabel(bool isFromVideo)
    {
        Data.EnergyAtLastResetDate = 0;
        Label.RefreshCounter();
        _game.SetBalance(CurrencyType.Diamond, 1000);
        _game.Tap(Label.Button);
        _game.Wait(1);
        var popup = _game.Find<PurchaseEnergyPopup>();
        _game.Tap(isFromVideo ? popup.FindInTree<Game.Integration.Screens.AddEnergyRwButtonV2>()! : popup.FindInTree<Kit.CostButton>()!);
        _game.Wait(isFromVideo ? 12 : 3);
        if (!isFromVideo)
        {
            _game.Tap(_game.Find<RewardDisplayDialog>().ExitButton!);
            _game.Wait(2);
        }

        Assert.Equal("5", Label.Text);
    }

    [Fact]
    public void TheOpenPurchasePopupShowsTheFirstPriceAgainAfterMidnight()
    {
        EnergyPopupSaveData.Current.dailyEnergyFromDiamond = 3;
        _game.Tap(Label.Button);
        _game.Wait(1);
        var button = _game.Find<PurchaseEnergyPopup>().FindInTree<Kit.CostButton>()!;
        Assert.Equal("+10 ENERGY", button.Caption);
        _game.AdvanceClock(TimeSpan.FromHours(12));
        Assert.Equal("+5 ENERGY", button.Caption);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ATapOpensThePurchasePopupOnlyIfEnabled(bool isSold)
    {
        var settings = EnergyManager.Instance.EnergyRemoteConfig.EnergyPopupRemoteConfig.data;
        bool usual = settings.UseNewPopup;
        settings.UseNewPopup = isSold;
        _game.Tap(Label.Button);
        settings.UseNewPopup = usual;
        Assert.Equal(isSold, UIManager.Instance.PopupController.GetPopupByType(PopupType.PurchaseEnergy)!.Active);
        Assert.False(GameManager.Instance.IsRunning);
    }

    [Theory]
    [InlineData(OfferStatus.Pending, 0, false)]
    [InlineData(OfferStatus.Activated, 5, true)]
    [InlineData(OfferStatus.Activated, 30, false)]
    public void TheEnergyJarAppearsOnlyWhileCollecting(OfferStatus status, int collected, bool comes)
    {
        var jar = OffersData.Current.EnergyJarOfferData;
        jar.OfferStatus = status;
        jar.collected = collected;
        _game.Tap(UIManager.Instance.LevelStarterButton);
        var cost = UIManager.Instance.MainCanvas.FindInTree<EnergyLabelAnimation>()!;
        Assert.Equal(comes, cost.IsJarShown);
        _game.Wait(2);
        Assert.False(cost.IsJarShown);
    }

    private void SetLastRegeneration(int secondsAgo)
    {
        Data.LastEnergySpentTime = AppManager.Instance.TimeService.GetTimeUtc.AddSeconds(-secondsAgo);
        _game.Wait(1.1f);
    }

    private static void Fly(int amount) => EnergyLabel.Collect(new Vector3(500, 900, 0), amount);
}
