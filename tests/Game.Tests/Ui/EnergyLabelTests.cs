using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>The player sees how many runs are left.</summary>
public sealed class EnergyLabelTests : IDisposable
{
    private readonly PlayedGame _game = new();

    public EnergyLabelTests() => _game.GoTo(level: 1, era: 1);

    public void Dispose() => _game.Dispose();

    private static EnergyData Data => DataManager.Instance.GetSaveableData<EnergyData>();

    private static EnergyLabel Label => UIManager.Instance.MainCanvas.FindBelow<EnergyLabel>(alsoInactive: true)!;

    [Fact]
    public void ItIsHiddenWhileLevelsAreFree()
    {
        Assert.True(Label.Active);
        _game.GoTo(level: 1, era: 0);
        Assert.False(Label.Active);
    }

    [Fact]
    public void ARunCostsOneAndTheNextOneIsCountedDown()
    {
        Assert.Equal(("15", "MAX", false), (Label.Text, Label.Counter, Label.IsCounting));
        var cost = UIManager.Instance.MainCanvas.FindBelow<EnergyLabelAnimation>(alsoInactive: true)!;
        _game.Host.Tap(UIManager.Instance.LevelStarterButton);
        Assert.Equal((false, true), (Label.Active, cost.Active));
        _game.Host.Run(2);
        Assert.False(cost.Active);
        GameManager.Instance.ContinueGame();
        Assert.False(cost.Active); // a revive is no new run

        _game.GoTo(level: 1, era: 1);
        LastEnergyCame(secondsAgo: 240);
        Assert.Equal(("14", true), (Label.Text, Label.IsCounting));
        Assert.Matches("^(01:00|00:5.)$", Label.Counter);
        LastEnergyCame(secondsAgo: 300);
        Assert.Equal(("15", "MAX", false), (Label.Text, Label.Counter, Label.IsCounting));
    }

    [Fact]
    public void EachFlightBringsItsShareWhateverTheClockSays()
    {
        Data.EnergyAtLastResetDate = 10;
        Label.RefreshCounter();
        Data.EnergyAtLastResetDate = 18;
        Fly(0);
        Fly(5);
        _game.Host.Run(0.3f);
        Fly(3);
        EnergyManager.Instance.EnergyController.OnEnergyChanged!(18); // the counter must not run ahead
        Assert.Equal("10", Label.Text);
        _game.Host.RunUntil(() => Label.Text != "10", atMost: 2);
        Assert.Equal("15", Label.Text);
        _game.Host.RunUntil(() => Label.Text != "15", atMost: 2);
        Assert.Equal("18", Label.Text);
    }

    [Fact]
    public void EnergyOfANewEraArrivesOnce()
    {
        _game.GoTo(level: 0, era: 2);
        UIManager.Instance.EnterEraUnlockState();
        Assert.Equal("15", Label.Text);
        _game.Host.Run(2);
        _game.Host.Tap(Scenes.Find<ContinueButton>()!);
        _game.WaitFor(State.Menu);
        Assert.Equal($"{Data.EnergyAtLastResetDate}", Label.Text);
        Assert.True(Data.EnergyAtLastResetDate > 15);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ATapOffersMoreWhereMoreIsSold(bool isSold)
    {
        var settings = EnergyManager.Instance.EnergyRemoteConfig.EnergyPopupRemoteConfig.data;
        bool usual = settings.UseNewPopup;
        settings.UseNewPopup = isSold;
        _game.Host.Tap(Label.Button);
        settings.UseNewPopup = usual;
        Assert.Equal(isSold, UIManager.Instance.PopupController.GetPopupByType(PopupType.PurchaseEnergy)!.Active);
        Assert.False(GameManager.Instance.IsRunning);
    }

    [Theory]
    [InlineData(OfferStatus.Pending, -1, false)]
    [InlineData(OfferStatus.Activated, -1, true)]
    [InlineData(OfferStatus.Activated, 5, false)]
    public void TheJarComesOnlyWhileItCollects(OfferStatus status, int filledAtLevel, bool comes)
    {
        var jar = DataManager.Instance.GetSaveableData<OffersData>().EnergyJarOfferData;
        (jar.OfferStatus, jar.collectionCompletedLevel) = (status, filledAtLevel);
        _game.Host.Tap(UIManager.Instance.LevelStarterButton);
        var cost = UIManager.Instance.MainCanvas.FindBelow<EnergyLabelAnimation>()!;
        Assert.Equal(comes, cost.IsJarShown);
        _game.Host.Run(2);
        Assert.False(cost.IsJarShown);
    }

    private void LastEnergyCame(int secondsAgo)
    {
        Data.LastEnergySpentTime = AppManager.Instance.TimeService.GetTimeUtc.AddSeconds(-secondsAgo);
        _game.Host.Run(1.1f);
    }

    private static void Fly(int amount) => EnergyLabel.OnEnergyCollected!(new Vector3(500, 900, 0), amount, true);
}
