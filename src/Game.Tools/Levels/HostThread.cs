using Engine;

namespace Game.Tools;

/// <summary>Work on a thread with a host of its own, since no thread can have two.</summary>
internal static class HostThread
{
    private static readonly DateTimeOffset _date = new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero);

    public static Task<T> Start<T>(string contentFolder, Func<T> work) => Task.Factory.StartNew(
        () =>
        {
            using var host = new Host(new HostOptions { ContentFolder = contentFolder, Clock = new SteppedClock(_date) });
            return work();
        },
        TaskCreationOptions.LongRunning); // or it might share a thread of the pool
}
