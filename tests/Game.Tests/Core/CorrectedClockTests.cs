using Engine;
using Game.Core;
using Game.Data;
using Game.Offers;
using Game.Progression;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests.Core;

/// <summary>A device whose clock is wrong for a while: an empty battery, two systems on one computer, a flight.</summary>
public sealed class CorrectedClockTests
{
    /// <summary>
    /// Steps are in hours: "run" lets time pass during play, "set" moves the device's clock during play, and "away" closes the game,
    /// with an optional change of the clock before the next start.
    /// </summary>
    [Theory]
    [InlineData("run 2; away 3; run 1", 6)]
    [InlineData("set 5; run 1; set -5; run 1", 2)]
    [InlineData("set -5; run 1; set 5; run 1", 2)]
    [InlineData("set 9999; run 1; away 8; run 1", 10)]
    [InlineData("set 48; run 1; away 8 -48; run 1", 10)]
    [InlineData("set 24; set 24; set -48; set 24; set 24", 0)]
    [InlineData("away 8 -9999; run 1", 1)] // the length of the break is unknown ...
    [InlineData("away 8 -9999; run 1; set 9999; run 1", 10)] // ... until the clock is right again
    [InlineData("away 8 -9999; run 1; away 3 9999; run 1", 13)]
    [InlineData("away 8 -5; run 1; set 5; away 8 -5; run 1; set 5; away 8 -5; run 1; set 5", 22)] // after the first start it is known that another system sets the clock back
    [InlineData("away 1 2; away 1 -2; away 1 2; away 1 -2; away 5", 9)] // two systems that disagree about the time zone
    [InlineData("away 0 24; away 0 -24; away 0 24; away 0 -24; away 0 24", 24)] // a day can be had in advance, but only once
    [InlineData("away 0 9999; away 0 -9999; run 1; away 8", 10008)] // and doesn't cost the player the time until then
    public void OnlyTimeThatPassesCounts(string steps, int expectedHours)
    {
        var time = new FakeTimeProvider(TestGame.StartTime);
        var device = new DeviceClock(time);
        using var host = new Host(new HostOptions { Clock = device });
        var clock = new DeviceTimeService();
        var start = clock.GetTimeUtc;
        foreach (string[] step in steps.Split("; ").Select(static step => step.Split(' ')))
        {
            var hours = TimeSpan.FromHours(int.Parse(step[1]));
            if (step[0] == "away")
            {
                clock.SaveTime();
            }

            device.Error += step[0] == "set" ? hours : step.Length > 2 ? TimeSpan.FromHours(int.Parse(step[2])) : default;
            if (step[0] != "set")
            {
                time.Advance(hours);
            }

            clock = step[0] == "away" ? new DeviceTimeService() : clock;
            _ = clock.GetTimeUtc;
        }

        Assert.Equal(expectedHours, (clock.GetTimeUtc - start).TotalHours, 0.001);
    }

    [Theory]
    [InlineData("12/31/9999 23:59:59", "0")]
    [InlineData("03/10/2026 12:00:00", "1E+300")]
    [InlineData("03/10/2026 12:00:00", "NaN")]
    public void ADamagedRecordIsIgnored(string deviceTime, string secondsAhead)
    {
        using var host = new Host(new HostOptions { Clock = new FakeTimeProvider(TestGame.StartTime) });
        Preferences.Set("clock_device_time", deviceTime);
        Preferences.Set("clock_seconds_ahead", secondsAhead);
        Assert.Equal(TestGame.StartTime.UtcDateTime, new DeviceTimeService().GetTimeUtc);
    }

    [Theory]
    [InlineData(-9999, false)]
    [InlineData(-9999, true)]
    [InlineData(-5, false)]
    [InlineData(5, false)]
    [InlineData(9999, false)]
    public void NothingStopsEndsOrRepeats(int errorInHours, bool isSetWhileClosed)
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
        if (isSetWhileClosed)
        {
            game.RestartAfterKill();
        }

        game.Wait(1.1f);
        Assert.Equal((0, 3, 0, 0), State(game));
        Assert.Equal((6 * 60, 30 * 24 * 60), Offers());

        game.AdvanceClock(TimeSpan.FromMinutes(31));
        Assert.Equal((6, 6, 1, 0), State(game));
        Assert.Equal((6 * 60 - 31, 30 * 24 * 60 - 31), Offers());

        game.ClockError = default;
        game.AdvanceClock(TimeSpan.FromMinutes(5));
        Assert.Equal((7, 6, 1, 0), State(game));
        Assert.Equal((6 * 60 - 36, 30 * 24 * 60 - 36), Offers());
        game.AdvanceClock(TimeSpan.FromDays(1));
        Assert.Equal(3, game.PlayerData.BattleTicket);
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
