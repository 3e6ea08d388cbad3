using Game.App;
using Game.Pass;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests.Pass;

/// <summary>A game in which the season pass is open.</summary>
internal static class PassGame
{
    public static TimelinePassManager Pass => TimelinePassManager.Instance;

    /// <summary>The player's own time is nine hours ahead, so that nothing can mistake it for the season's.</summary>
    public static TestGame Start(string utcNow = "2026-03-01 12:00", Action<VaskDB>? save = null)
    {
        var clock = new FakeTimeProvider(DateTimeOffset.Parse(utcNow + "Z"));
        clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(9), null, null));
        return TestGame.Start(level: 4, era: 5, save: save, clock: clock);
    }

    public static void ReachLevel(int level) =>
        Pass.AddExperience(Enumerable.Range(Pass.Level, level - Pass.Level).Sum(Pass.TimelinePassConfig.GetRequiredExperience), null, "debug");
}
