/*
 * Checks when the daily ticket refill happens, both while a game runs across local midnight and
 * when one starts on a saved game. The tests share one fake clock, whose time and zone have to be
 * set before the game that reads them is created. Tests with two launches pass the same store to
 * both, so the second launch sees what the first one left.
 */
using Engine;
using Game.Core;
using Game.Data;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests.Data;

public sealed class DailyResetTests
{
    private readonly FakeTimeProvider _clock = new(TestGame.StartTime);

    [Fact]
    public void TicketsAreRefilledAtLocalMidnightOnce()
    {
        SetZone(5.5);
        _clock.AdjustTime(new(2026, 3, 10, 18, 29, 50, TimeSpan.Zero)); // 23:59:50
        using var game = TestGame.WithoutBoot(clock: _clock);
        var player = game.StartEconomy().PlayerData;
        player.BattleTicket = 1;
        player.DungeonTicket = 5;
        player.TowerTicket = 0;
        player.LevelSuccessMultiplyWithDiamondUsageCount = 4;
        Assert.Equal(TimeSpan.FromSeconds(10), AppManager.Instance.TimeService.GetTimeSpanUntilMidnightLocal());
        game.AdvanceClock(TimeSpan.FromSeconds(9));
        Assert.Equal(1, player.BattleTicket);
        game.AdvanceClock(TimeSpan.FromSeconds(1));
        // A refill raises tickets to 3 but takes none away: 1 and 0 become 3, while 5 stays 5.
        Assert.Equal((3, 5, 3, 0), (player.BattleTicket, player.DungeonTicket, player.TowerTicket, player.LevelSuccessMultiplyWithDiamondUsageCount));
        player.BattleTicket = 0;
        game.AdvanceClock(TimeSpan.FromHours(23));
        Assert.Equal(0, player.BattleTicket);
        // Six midnights pass in one jump, yet the result is 3, so missed days don't add up.
        game.AdvanceClock(TimeSpan.FromDays(6));
        Assert.Equal(3, player.BattleTicket);
    }

    /// <summary>Each launch is given as hours after the start time and a UTC offset in hours.</summary>
    [Theory]
    [InlineData(0, 0, 0, 0, false)]
    [InlineData(0, 9, 1, -8, false)] // time zone moves west, same local day
    [InlineData(0, -8, 1, 13, true)] // time zone moves east into the next local day
    [InlineData(0, 0, 24, 0, true)]
    [InlineData(48, 0, 0, 0, false)] // the clock was ahead and is set back: no refill on that day
    public void StartupRefillsTicketsOnlyOnANewDay(int hours, double zone, int nextHours, double nextZone, bool isRefilled)
    {
        var store = new MemoryStore();
        _clock.AdjustTime(TestGame.StartTime.AddHours(hours));
        SetZone(zone);
        using (var game = TestGame.WithoutBoot(store, _clock))
        {
            // Zero tells the outcomes apart: the next launch shows 3 after a refill and 0 without
            // one.
            game.StartEconomy().PlayerData.BattleTicket = 0;
            DataManager.Instance.Save();
        }

        _clock.AdjustTime(TestGame.StartTime.AddHours(nextHours));
        SetZone(nextZone);
        using var next = TestGame.WithoutBoot(store, _clock);
        Assert.Equal(isRefilled ? 3 : 0, next.StartEconomy().PlayerData.BattleTicket);
    }

    [Fact]
    public void TicketsRefillTheDayAfterAClockRollback()
    {
        var store = new MemoryStore();
        _clock.AdjustTime(TestGame.StartTime.AddDays(300));
        using (var game = TestGame.WithoutBoot(store, _clock))
        {
            game.StartEconomy();
        }

        _clock.AdjustTime(TestGame.StartTime);
        using var next = TestGame.WithoutBoot(store, _clock);
        var player = next.StartEconomy().PlayerData;
        player.BattleTicket = 0;
        // One day is enough, although the first launch ran 300 days ahead.
        next.AdvanceClock(TimeSpan.FromDays(1));
        Assert.Equal(3, player.BattleTicket);
    }

    /// <summary>
    /// The zone has no daylight saving rules, so the offset stays constant; 5.5 becomes 5 hours 30
    /// minutes.
    /// </summary>
    private void SetZone(double hours) =>
        _clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone($"Zone{hours}", TimeSpan.FromHours(hours), null, null));
}
