using Engine;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests;

public sealed class DailyResetTests
{
    private readonly FakeTimeProvider _clock = new(DataRun.Start);

    [Fact]
    public void TicketsAreRefilledAtLocalMidnightOnce()
    {
        SetZone(5.5);
        _clock.AdjustTime(new(2026, 3, 10, 18, 29, 50, TimeSpan.Zero)); // 23:59:50
        using var run = new DataRun(clock: _clock);
        var player = run.StartEconomy().PlayerData;
        (player.BattleTicket, player.DungeonTicket, player.TowerTicket, player.LevelSuccessMultiplyWithDiamondUsageCount) = (1, 5, 0, 4);
        Assert.Equal(TimeSpan.FromSeconds(10), AppManager.Instance.TimeService.GetTimeSpanUntilMidnightLocal());
        Tick(run, TimeSpan.FromSeconds(9));
        Assert.Equal(1, player.BattleTicket);
        Tick(run, TimeSpan.FromSeconds(1));
        Assert.Equal((3, 5, 3, 0), (player.BattleTicket, player.DungeonTicket, player.TowerTicket, player.LevelSuccessMultiplyWithDiamondUsageCount));
        player.BattleTicket = 0;
        Tick(run, TimeSpan.FromHours(23));
        Assert.Equal(0, player.BattleTicket);
        Tick(run, TimeSpan.FromDays(6));
        Assert.Equal(3, player.BattleTicket);
    }

    /// <summary>The hours and the zone of each start, counted from noon of the first day in Greenwich.</summary>
    [Theory]
    [InlineData(0, 0, 0, 0, false)]
    [InlineData(0, 9, 1, -8, false)] // a flight west on the same day
    [InlineData(0, -8, 1, 13, true)] // a flight into tomorrow
    [InlineData(0, 0, 24, 0, true)]
    [InlineData(48, 0, 0, 0, false)] // the clock was ahead and is set back: no refill on that day
    public void AStartRefillsOnlyOnANewDay(int hours, double zone, int nextHours, double nextZone, bool isRefilled)
    {
        var store = new MemoryStore();
        _clock.AdjustTime(DataRun.Start.AddHours(hours));
        SetZone(zone);
        using (var run = new DataRun(store, _clock))
        {
            run.StartEconomy().PlayerData.BattleTicket = 0;
            DataManager.Instance.Save();
        }

        _clock.AdjustTime(DataRun.Start.AddHours(nextHours));
        SetZone(nextZone);
        using var next = new DataRun(store, _clock);
        Assert.Equal(isRefilled ? 3 : 0, next.StartEconomy().PlayerData.BattleTicket);
    }

    [Fact]
    public void AfterAClockSetBackTheNextDayRefills()
    {
        var store = new MemoryStore();
        _clock.AdjustTime(DataRun.Start.AddDays(300));
        using (var run = new DataRun(store, _clock))
        {
            run.StartEconomy();
        }

        _clock.AdjustTime(DataRun.Start);
        using var next = new DataRun(store, _clock);
        var player = next.StartEconomy().PlayerData;
        player.BattleTicket = 0;
        Tick(next, TimeSpan.FromDays(1));
        Assert.Equal(3, player.BattleTicket);
    }

    private void SetZone(double hours) =>
        _clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone($"Zone{hours}", TimeSpan.FromHours(hours), null, null));

    private void Tick(DataRun run, TimeSpan time)
    {
        _clock.Advance(time);
        run.Host.Run(1.1f);
    }
}
