using Game.Data;
using Game.Offers;
using Game.Pass;
using Game.Progression;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests.Core;

/// <summary>A device whose clock or time zone changes: an empty battery, a flight, summer time.</summary>
public sealed class CorrectedClockTests
{
    [Theory]
    [InlineData(-5)]
    [InlineData(-9999)]
    public void NothingStopsAfterTheClockWasSetBack(int errorInHours)
    {
        using var game = TestGame.Start(level: 5, era: 4, timeline: 2);
        game.Wait(2);
        game.SetBalance(CurrencyType.TalentTicket1, 1000);
        game.SetBalance(CurrencyType.Pickaxe, 3);
        TalentManager.Instance.TryStartResearch(TalentManager.Instance.Talents[0]);
        PurchaseFlow.RequestPurchase(BlessingsOffer.AutoBlessingProductId);
        EnergyManager.Instance.EnergyController.ResetEnergy();
        game.PlayerData.BattleTicket = 0;
        DataManager.Instance.Save();

        game.ClockError = TimeSpan.FromHours(errorInHours);
        game.RestartAfterKill();
        game.Wait(1.1f);
        Assert.Equal((0, 3, 0, 0), State(game));
        Assert.Equal((6 * 60, 30 * 24 * 60), Offers());

        game.AdvanceClock(TimeSpan.FromMinutes(31));
        Assert.Equal((6, 6, 1, 0), State(game));
        Assert.Equal((6 * 60 - 31, 30 * 24 * 60 - 31), Offers());
        game.AdvanceClock(TimeSpan.FromDays(1));
        Assert.Equal(3, game.PlayerData.BattleTicket);
    }

    /// <summary>A computer with an empty battery starts at the epoch until the network corrects it.</summary>
    [Fact]
    public void AStartWithALostDateEndsNothingThatWasBought()
    {
        using var game = TestGame.Start(level: 5, era: 4, timeline: 2);
        game.Wait(1.1f);
        PurchaseFlow.RequestPurchase(BlessingsOffer.AutoBlessingProductId);
        PurchaseFlow.RequestPurchase(EnergyCapOffer.ProductId);
        TalentManager.Instance.ResearchController.ActivateSecondResearchQueue();
        Assert.True(PurchaseFlow.RequestPurchase(TimelinePassManager.ProductId));
        EnergyManager.Instance.EnergyController.IncrementEnergy(60, EnergySource.IAP);
        var bought = Bought();
        Assert.True(bought is { HasBlessing: true, HasSecondQueue: true, HasPass: true, EnergyCap: > 15 } && bought.Energy > bought.EnergyCap);

        foreach (var error in (TimeSpan[])[DateTimeOffset.UnixEpoch - game.Clock.GetUtcNow(), TimeSpan.Zero])
        {
            game.ClockError = error;
            game.Restart();
            game.Wait(1.1f);
            Assert.Equal(bought, Bought());
        }

        static (bool HasBlessing, bool HasSecondQueue, bool HasPass, int EnergyCap, int Energy) Bought()
        {
            var energy = EnergyManager.Instance.EnergyController;
            return (OfferManager.Instance.GetOffer<BlessingsOffer>().IsAutoBlessingActive(), TalentManager.Instance.ResearchController.PremiumQueue.IsActive, TimelinePassManager.Instance.IsPremiumUser, energy.MaxEnergy, energy.GetCurrentEnergy());
        }
    }

    /// <summary>A save of an older version holds local time without a zone. The flight is given in hours of time difference.</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(-9)]
    public void AFlightNeitherShortensNorExtendsAnOffer(int flight)
    {
        var time = new FakeTimeProvider(TestGame.StartTime);
        SetZone(1);
        using var game = TestGame.Start(level: 5, era: 4, timeline: 2, clock: time, save: static data =>
            (data.OffersData.OnePlusOneOfferData.OfferStatus, data.OffersData.OnePlusOneOfferData.ActivationDateTime) = (OfferStatus.Activated, new(2026, 3, 10, 12, 0, 0)));
        Assert.Equal(5 * 60, Offers().OnePlusOne);
        SetZone(1 + flight);
        game.Restart(closedFor: TimeSpan.FromHours(1));
        game.Wait(1.1f);
        Assert.Equal((4 * 60, true), (Offers().OnePlusOne, OfferManager.Instance.GetOffer<OnePlusOneOffer>().IsActivate()));

        void SetZone(int hours) => time.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone($"Zone{hours}", TimeSpan.FromHours(hours), null, null));
    }

    /// <summary>An offer of six hours starts an hour before the clocks change at 01:00 UTC.</summary>
    [Theory]
    [InlineData(3, 29, false)]
    [InlineData(3, 29, true)]
    [InlineData(10, 25, false)]
    [InlineData(10, 25, true)]
    public void SummerTimeNeitherShortensNorExtendsAnOffer(int month, int day, bool isClosed)
    {
        var time = new FakeTimeProvider(new(2026, month, day, 0, 0, 0, TimeSpan.Zero));
        time.SetLocalTimeZone(CentralEurope());
        var offset = time.GetLocalNow().Offset;
        using var game = TestGame.Start(level: 5, era: 4, timeline: 2, clock: time);
        game.Wait(1.1f);
        Assert.Equal(6 * 60, Offers().OnePlusOne);
        var sale = OfferManager.Instance.GetOffer<OnePlusOneOffer>();
        if (isClosed)
        {
            game.Restart(closedFor: TimeSpan.FromHours(2));
            sale = OfferManager.Instance.GetOffer<OnePlusOneOffer>();
        }
        else
        {
            game.AdvanceClock(TimeSpan.FromHours(2));
        }

        Assert.NotEqual(offset, time.GetLocalNow().Offset);
        Assert.Equal((4 * 60, true), (Offers().OnePlusOne, sale.IsActivate()));
        game.AdvanceClock(TimeSpan.FromHours(4));
        Assert.False(sale.IsActivate());
    }

    /// <summary>Built here, because not every machine has the database of time zones.</summary>
    private static TimeZoneInfo CentralEurope()
    {
        var spring = TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new(1, 1, 1, 2, 0, 0), month: 3, week: 5, DayOfWeek.Sunday);
        var autumn = TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new(1, 1, 1, 3, 0, 0), month: 10, week: 5, DayOfWeek.Sunday);
        var summerTime = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1), spring, autumn);
        return TimeZoneInfo.CreateCustomTimeZone("Central Europe", TimeSpan.FromHours(1), null, null, null, [summerTime]);
    }

    private static (int Energy, float Pickaxes, int TalentLevel, float Tickets) State(TestGame game) => (
        EnergyManager.Instance.EnergyController.GetCurrentEnergy(),
        game.Balance(CurrencyType.Pickaxe),
        TalentManager.Instance.Talents[0].Level,
        game.PlayerData.BattleTicket);

    /// <summary>The minutes left of the six-hour offer and of the auto-blessing.</summary>
    private static (int OnePlusOne, int AutoBlessing) Offers()
    {
        var sale = OfferManager.Instance.GetOffer<OnePlusOneOffer>();
        sale.SetActivationLeftTime();
        return ((int)Math.Round(sale.LeftTime.TotalMinutes), (int)Math.Round(OfferManager.Instance.GetOffer<BlessingsOffer>().GetAutoBlessingRemainingTime().TotalMinutes));
    }
}
