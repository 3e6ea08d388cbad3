using Engine;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests;

public sealed class EnergyTests
{
    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    [Theory]
    [InlineData(10, -650, 12, -50, "04:10")]
    [InlineData(14, -650, 15, -350, "MAX")]
    [InlineData(17, -650, 17, -650, "MAX")]
    [InlineData(3, -8e8, 15, double.NaN, "MAX")]
    [InlineData(3, 305, 3, 305, "05:05")]
    [InlineData(3, 3600, 3, 0, "05:00")]
    public void ItComesBackInWholeCooldowns(int energy, double anchorSeconds, int expected, double expectedAnchor, string counter)
    {
        using var run = new DataRun(StoreInTheSecondEra());
        var now = DataRun.Start.UtcDateTime;
        var data = run.Load().EnergyData;
        (data.EnergyAtLastResetDate, data.LastEnergySpentTime) = (energy, now.AddSeconds(anchorSeconds));
        StartEnergy(run);
        Energy.ManualUpdate(now);
        Assert.Equal((expected, counter), (Energy.GetCurrentEnergy(), Energy.GetCounterStringToNextEnergy()));
        if (!double.IsNaN(expectedAnchor))
        {
            Assert.Equal(expectedAnchor, (data.LastEnergySpentTime - now).TotalSeconds);
        }
    }

    [Fact]
    public void ALevelCostsOneAndTheFirstEraNothing()
    {
        using var run = new DataRun();
        var game = run.StartEconomy();
        Energy.DecrementEnergy();
        Assert.Equal((1, 15), (Energy.GetCurrentEnergy(), game.EnergyData.EnergyAtLastResetDate));

        game.LevelData.eraIndex = 1;
        run.Clock.Advance(TimeSpan.FromHours(5));
        Energy.DecrementEnergy();
        Energy.IncrementEnergy(3, EnergySource.RW);
        Energy.DecrementEnergy();
        Assert.Equal(16, Energy.GetCurrentEnergy());
        Assert.Equal(DataRun.Start.UtcDateTime.AddHours(5), game.EnergyData.LastEnergySpentTime);
    }

    [Fact]
    public void ABoostRaisesTheCapWhileItLasts()
    {
        using var run = new DataRun(StoreInTheSecondEra());
        var game = run.StartEconomy();
        Energy.AddEnergyCapBoost(new()
        {
            Type = EnergyCapBoostType.EnergyCapOffer, Amount = 5, IsTimed = true, StartTime = DataRun.Start.UtcDateTime, DurationSeconds = 300,
        });
        Assert.Equal(20, Energy.MaxEnergy);
        run.Clock.Advance(TimeSpan.FromSeconds(300));
        run.Host.Run(1.1f);
        Assert.Equal(15, Energy.MaxEnergy);
        Assert.Empty(game.EnergyData.ActiveEnergyCapBoosts);
    }

    [Fact]
    public void TheStoredAnchorSurvivesAJourneyAndAClockSetBack()
    {
        var store = StoreInTheSecondEra();
        var clock = new FakeTimeProvider(DataRun.Start);
        clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("West", TimeSpan.FromHours(-8), null, null));
        using (var run = new DataRun(store, clock))
        {
            run.StartEconomy(); // west of Greenwich a date that was never set must not look like one
            Assert.Equal(15, Energy.GetCurrentEnergy());
            Energy.ResetEnergy();
            DataManager.Instance.Save();
        }

        clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(9), null, null));
        clock.Advance(TimeSpan.FromSeconds(600));
        using (var run = new DataRun(store, clock))
        {
            run.StartEconomy();
            run.Host.Run(1.1f);
            Assert.Equal(2, Energy.GetCurrentEnergy());
            DataManager.Instance.Save();
        }

        clock.AdjustTime(DataRun.Start.AddDays(-3));
        using (var run = new DataRun(store, clock))
        {
            run.StartEconomy();
            clock.Advance(TimeSpan.FromSeconds(300));
            run.Host.Run(1.1f);
            Assert.Equal(3, Energy.GetCurrentEnergy());
        }
    }

    [Fact]
    public void RefillsGetDearerUntilTheNextDay()
    {
        using var run = new DataRun(StoreInTheSecondEra());
        var game = run.StartEconomy();
        game.PlayerData.Diamond = 1000;
        var refills = EnergyManager.Instance.EnergyPurchasePopupController!;
        for (int i = 0; i < 5; i++)
        {
            refills.PurchaseEnergyByDiamond();
        }

        Assert.Equal(1000 - 40 - 60 - 80 - 120 - 120, game.PlayerData.Diamond);
        Assert.Equal(15 + 5 + 5 + 10 + 10 + 10, Energy.GetCurrentEnergy());
        run.Clock.Advance(TimeSpan.FromDays(1));
        run.Host.Run(1.1f);
        Assert.Equal((40, 5), (refills.GetDiamondAmount(), refills.GetEnergyAmountFromDiamond()));
    }

    private static MemoryStore StoreInTheSecondEra() => DataRun.StoreWith("""{"LevelData":{"eraIndex":1}}""");

    private static void StartEnergy(DataRun run)
    {
        ConfigurationManager.Instance.Init();
        var clock = run.Host.Run(AppManager.Instance.Init());
        run.Host.RunUntil(() => clock.IsDone);
        EnergyManager.Instance.Init();
    }
}
