using Engine;

namespace Game.Tools;

/// <summary>Work on a thread with a host of its own, since no thread can have two. It takes the content of the current one.</summary>
internal static class HostThread
{
    private static readonly DateTimeOffset _date = new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero);

    public static Task<T> Start<T>(Func<T> work, int seed = 1)
    {
        string content = Host.Current.Options.ContentFolder;
        return Task.Factory.StartNew(RunWithHost, TaskCreationOptions.LongRunning); // or it might share a thread of the pool

        T RunWithHost()
        {
            using var host = new Host(new HostOptions { ContentFolder = content, Seed = seed, Clock = new SteppedClock(_date) });
            return work();
        }
    }
}
