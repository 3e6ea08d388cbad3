using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Tests.Ui;

/// <summary>Earned currency flies to its label, which counts up.</summary>
public sealed class CurrencyFlightTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();
    private int _completed;

    public void Dispose() => _game.Dispose();

    private static CurrencyUIController Service => UIManager.Instance.CurrencyUIController;

    [Theory]
    [InlineData(7, CurrencyParticleType.UIPosition, 7)]
    [InlineData(100, CurrencyParticleType.UIPosition, 12)]
    [InlineData(2.5f, CurrencyParticleType.UIPosition, 2)]
    [InlineData(0.2f, CurrencyParticleType.UIPosition, 1)]
    [InlineData(12, CurrencyParticleType.WorldPosition, 1)]
    [InlineData(12, CurrencyParticleType.WorldPositionMultiple3D, 5)]
    [InlineData(3, CurrencyParticleType.WorldPositionMultiple3D, 3)]
    [InlineData(12, CurrencyParticleType.WorldPositionSingle3D, 1)]
    public void ParticleCountDependsOnAmountAndType(float amount, CurrencyParticleType type, int arrivals)
    {
        _game.SetBalance(CurrencyType.Coin, 1000 + amount);
        Fly(CurrencyType.Coin, amount, type);
        var label = Scenes.Find<CurrencyAnimationLabel>()!;
        Assert.Equal("1K", label.View.Text);

        var seen = new HashSet<int>();
        for (int frame = 0; frame < 300 && _completed == 0; frame++)
        {
            _game.Host.Step();
            seen.Add(label.FlyingCount);
        }

        Assert.Equal(1, _completed);
        Assert.Equal(arrivals, seen.Max());
        Assert.False(Service.IsAnyCurrencyAnimationLabelsActive);
    }

    [Fact]
    public void OverlappingFlightsOfOneCurrencyCompleteTogether()
    {
        Fly(CurrencyType.Coin, 5);
        _game.Wait(0.3f);
        Fly(CurrencyType.Coin, 5);
        _game.WaitUntil(() => _completed > 0);
        Assert.Equal(2, _completed);
    }

    [Theory]
    [InlineData(0, CurrencyParticleType.UIPosition)]
    [InlineData(5, CurrencyParticleType.Unknown)]
    public void AFlightWithoutParticlesCompletesImmediately(float amount, CurrencyParticleType type)
    {
        Fly(CurrencyType.Coin, amount, type);
        Assert.Equal(1, _completed);
        Assert.False(Service.IsAnyCurrencyAnimationLabelsActive);
    }

    [Fact]
    public void ParticlesFlyToTheNewestLabelContainer()
    {
        var newer = UIManager.Instance.MainCanvas.Add(new CurrencyLabelsContainer(GridCorner.UpperLeft));
        newer.Setup([CurrencyType.Coin]);
        newer.Init();
        Assert.Same(newer.GetLabel(CurrencyType.Coin), Service.GetActiveLabel(CurrencyType.Coin, out _));

        var fake = UIManager.Instance.MainCanvas.Add(new FakeCurrencyLabelsContainer());
        fake.Setup([]);
        fake.Init();
        Fly(CurrencyType.Coin, 5);
        Assert.Equal(1, _completed); // the fake container completes the flight without particles

        fake.Exit();
        newer.Exit();
        Assert.NotNull(Service.GetActiveLabel(CurrencyType.Coin, out var older));
        Assert.NotSame(newer, older);
    }

    [Fact]
    public void ACurrencyWithoutLabelSlidesInAndOut()
    {
        Fly(CurrencyType.CommonKey, 3);
        var label = Scenes.Find<HidingCurrencyAnimationLabel>()!;
        _game.Wait(0.6f);
        Assert.InRange(label.View.WorldPosition.X, 800, 1000);
        _game.WaitUntil(() => _completed > 0);
        Assert.True(label.View.WorldPosition.X > Screen.Width);
        Assert.False(label.IsActive);
    }

    [Theory]
    [InlineData(13, 2.2f)]
    [InlineData(18, 7.3f)]
    [InlineData(17.6f, 749.7f)]
    [InlineData(0, 28.67f)]
    public void PartsOfCoinsNeverTurnTheCounterBackAndAddUpInTheResults(float before, float earned)
    {
        _game.SetBalance(CurrencyType.Coin, before + earned);
        for (int i = 0; i < 24; i++)
        {
            Fly(CurrencyType.Coin, earned / 24, CurrencyParticleType.WorldPosition);
        }

        var label = Scenes.Find<CurrencyAnimationLabel>()!.View;
        var results = UIManager.Instance.MainCanvas.Add(new CurrencyContainer(CurrencyType.Coin, "coin", Color.White));
        results.Init(earned);
        int shown = (int)before;
        _game.WaitUntil(() =>
        {
            Assert.InRange(int.Parse(label.Text), shown, (int)(before + earned));
            shown = int.Parse(label.Text);
            return _completed > 0;
        });
        _game.Wait(1);
        Assert.Equal(((int)(before + earned), shown - (int)before), (shown, int.Parse(results.Text)));
    }

    [Fact]
    public void TheResultsCountEveryDiamondOfARichPlayer()
    {
        _game.SetBalance(CurrencyType.Diamond, 500_006);
        var results = UIManager.Instance.MainCanvas.Add(new CurrencyContainer(CurrencyType.Diamond, "diamond", Color.White));
        results.Init(6);
        _game.Wait(1);
        Assert.Equal("6", results.Text);
    }

    private void Fly(CurrencyType currency, float amount, CurrencyParticleType type = CurrencyParticleType.UIPosition) =>
        Service.CollectViaParticle(currency, amount, new Vector3(300, 900, 0), type, 0, () => _completed++);
}
