/*
 * Brackets the clock's interval between two stopwatches: one starts earlier and is read later, the
 * other starts later and is read earlier, so no guessed tolerance is needed.
 */
using System.Diagnostics;

namespace Engine.Tests;

public sealed class SystemClockTests
{
    [Fact]
    public void TimestampsKeepPaceWithTheRuntimesStopwatch()
    {
        var clock = new SystemClock();
        var longer = Stopwatch.StartNew();
        long start = clock.GetTimestamp();
        var shorter = Stopwatch.StartNew();
        Thread.Sleep(20);
        var atLeast = shorter.Elapsed;
        var elapsed = clock.GetElapsedTime(start);
        Assert.InRange(elapsed, atLeast, longer.Elapsed);
    }
}
