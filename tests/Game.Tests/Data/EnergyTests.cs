/*
 * Checks how energy is regenerated, spent, boosted and bought, with a fake clock in place of real
 * time. Energy is stored as an amount plus an anchor time, and the controller turns the time since
 * the anchor into new energy. Most tests start from a save in the second era, because in the first
 * era the controller reports a fixed 1 and spends nothing. With the cooldown of 300 seconds and
 * the cap of 15 used here, the expected numbers can be worked out by hand.
 */
using Engine;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Ui;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests.Data;

public sealed class EnergyTests
{
    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    /// <summary>
    /// After 650 seconds two whole cooldowns give 2 energy, and the anchor moves by 600 to -50,
    /// leaving 250 seconds or 04:10. From 14 only one fits under the cap, so the anchor moves by
    /// 300. Energy above the cap is left alone. An anchor 305 seconds ahead is kept, but one 3600
    /// ahead is pulled back to now. NaN means the anchor isn't checked.
    /// </summary>
    [Theory]
    [InlineData(10, -650, 12, -50, "04:10")]
    [InlineData(14, -650, 15, -350, "MAX")]
    [InlineData(17, -650, 17, -650, "MAX")]
    [InlineData(3, -8e8, 15, double.NaN, "MAX")]
    [InlineData(3, 305, 3, 305, "05:05")]
    [InlineData(3, 3600, 3, 0, "05:00")]
    public void EnergyRegeneratesOnlyForWholeCooldowns(int energy, double anchorSeconds, int expected, double expectedAnchor, string counter)
    {
        using var game = TestGame.WithoutBoot(StoreInTheSecondEra());
        var now = TestGame.StartTime.UtcDateTime;
        var data = game.LoadSave().EnergyData;
        data.EnergyAtLastResetDate = energy;
        data.LastEnergySpentTime = now.AddSeconds(anchorSeconds);
        // The energy manager starts after the edits, so it begins with the edited amount and
        // anchor.
        StartEnergy(game);
        Energy.ManualUpdate(now);
        Assert.Equal((expected, counter), (Energy.GetCurrentEnergy(), Energy.GetCounterStringToNextEnergy()));
        if (!double.IsNaN(expectedAnchor))
        {
            Assert.Equal(expectedAnchor, (data.LastEnergySpentTime - now).TotalSeconds);
        }
    }

    [Fact]
    public void ALevelCostsOneEnergyExceptInTheFirstEra()
    {
        using var game = TestGame.WithoutBoot();
        var save = game.StartEconomy();
        Energy.DecrementEnergy();
        Assert.Equal((1, 15), (Energy.GetCurrentEnergy(), save.EnergyData.EnergyAtLastResetDate));

        save.LevelData.eraIndex = 1;
        game.Clock.Advance(TimeSpan.FromHours(5));
        Energy.DecrementEnergy();
        Energy.IncrementEnergy(3, EnergySource.RW);
        Energy.DecrementEnergy();
        // 15 - 1 + 3 - 1 = 16, so energy from rewards may exceed the cap.
        Assert.Equal(16, Energy.GetCurrentEnergy());
        // Spending from full energy restarts the countdown at that moment. An anchor left five
        // hours back would give 60 cooldowns at once.
        Assert.Equal(TestGame.StartTime.UtcDateTime.AddHours(5), save.EnergyData.LastEnergySpentTime);
    }

    [Theory]
    [InlineData(7200, "2h 0m")]
    [InlineData(3599, "59:59")]
    [InlineData(600_000, "6d 22h")]
    public void ALongCooldownIsCountedDownInHours(int cooldown, string counter)
    {
        using var game = TestGame.Start(era: 2, remote: new() { ["energy_cooldown_in_seconds"] = $"{cooldown}" });
        // Energy has to be below the cap, otherwise the label has nothing to count down.
        Energy.ResetEnergy();
        game.Wait(1.1f);
        Assert.Equal(counter, game.Find<EnergyLabel>().Counter);
    }

    [Fact]
    public void ABoostRaisesTheCapWhileItLasts()
    {
        using var game = TestGame.WithoutBoot(StoreInTheSecondEra());
        var save = game.StartEconomy();
        Energy.AddEnergyCapBoost(new()
        {
            Type = EnergyCapBoostType.EnergyCapOffer,
            Amount = 5,
            IsTimed = true,
            StartTime = GameClock.Now,
            DurationSeconds = 900,
        });
        game.AdvanceClock(TimeSpan.FromSeconds(300));
        // The cap is 15 + 5, so full energy can grow again and gains 1 in 300 seconds.
        Assert.Equal((20, 16), (Energy.MaxEnergy, Energy.GetCurrentEnergy()));
        game.AdvanceClock(TimeSpan.FromSeconds(600));
        Assert.Equal(15, Energy.MaxEnergy);
        // At 900 seconds, exactly its duration, the boost is over and is removed from the save as
        // well.
        Assert.Empty(save.EnergyData.ActiveEnergyCapBoosts);
    }

    [Fact]
    public void RegenerationSurvivesATimeZoneChangeAndAClockRollback()
    {
        var store = StoreInTheSecondEra();
        var clock = new FakeTimeProvider(TestGame.StartTime);
        clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("West", TimeSpan.FromHours(-8), null, null));
        using (var game = TestGame.WithoutBoot(store, clock))
        {
            game.StartEconomy(); // an unset date must still count as unset with a negative UTC offset
            Assert.Equal(15, Energy.GetCurrentEnergy());
            Energy.ResetEnergy();
            DataManager.Instance.Save();
        }

        clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(9), null, null));
        clock.Advance(TimeSpan.FromSeconds(600));
        using (var game = TestGame.WithoutBoot(store, clock))
        {
            game.StartEconomy();
            game.Wait(1.1f);
            // 600 seconds give 2. If the 17 hours between the zones counted as time passed, energy
            // would be at the cap.
            Assert.Equal(2, Energy.GetCurrentEnergy());
            DataManager.Instance.Save();
        }

        clock.AdjustTime(TestGame.StartTime.AddDays(-3));
        using (var game = TestGame.WithoutBoot(store, clock))
        {
            game.StartEconomy();
            // The game starts first, with an anchor about three days ahead. One cooldown later
            // energy must grow from 2 to 3 instead of waiting those days out.
            clock.Advance(TimeSpan.FromSeconds(300));
            game.Wait(1.1f);
            Assert.Equal(3, Energy.GetCurrentEnergy());
        }
    }

    [Fact]
    public void RefillPricesRiseAndResetDaily()
    {
        using var game = TestGame.WithoutBoot(StoreInTheSecondEra());
        var save = game.StartEconomy();
        save.PlayerData.Diamond = 1000;
        var refills = EnergyManager.Instance.EnergyPurchasePopupController!;
        for (int i = 0; i < 5; i++)
        {
            refills.PurchaseEnergyByDiamond();
        }

        // The fifth refill costs and gives the same as the fourth, so the last step repeats.
        Assert.Equal(1000 - 40 - 60 - 80 - 120 - 120, save.PlayerData.Diamond);
        Assert.Equal(15 + 5 + 5 + 10 + 10 + 10, Energy.GetCurrentEnergy());
        game.AdvanceClock(TimeSpan.FromDays(1));
        Assert.Equal((40, 5), (refills.GetDiamondAmount(), refills.GetEnergyAmountFromDiamond()));
    }

    private static MemoryStore StoreInTheSecondEra() => TestGame.StoreWith("""{"LevelData":{"eraIndex":1}}""");

    /// <summary>
    /// Starts just what energy needs, in the order StartEconomy uses. The time service starts over
    /// several steps and must be done before the energy manager begins.
    /// </summary>
    private static void StartEnergy(TestGame game)
    {
        ConfigurationManager.Instance.Init();
        var clock = game.Host.Run(AppManager.Instance.Init(TimeServiceFactory.Create()));
        game.WaitUntil(() => clock.IsDone);
        EnergyManager.Instance.Init();
    }
}
