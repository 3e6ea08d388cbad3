using Engine;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests;

/// <summary>One start of the game's data, without a window. Several after one another may share a store and a clock.</summary>
internal sealed class DataRun : IDisposable
{
    public static readonly DateTimeOffset Start = new(2026, 3, 10, 12, 0, 0, TimeSpan.Zero);

    public DataRun(IStore? store = null, FakeTimeProvider? clock = null, HttpMessageHandler? web = null)
    {
        Clock = clock ?? new FakeTimeProvider(Start);
        Host = new Host(new HostOptions
        {
            Clock = Clock,
            Store = store ?? new MemoryStore(),
            Web = web,
            Content = ContentFolder,
            Game = typeof(DataManager).Assembly,
        });
        Log.Written = Lines.Add;
    }

    public static string ContentFolder { get; } = FindContent();

    public Host Host { get; }

    public FakeTimeProvider Clock { get; }

    public List<string> Lines { get; } = [];

    /// <summary>The game as the data manager loaded it.</summary>
    public VaskDB Load()
    {
        DataManager.Instance.Init();
        return DataManager.Instance.VaskDB;
    }

    public void Dispose()
    {
        Host.Dispose();
        Log.Written = null;
    }

    private static string FindContent()
    {
        string? folder = AppContext.BaseDirectory;
        while (folder != null && !File.Exists(Path.Combine(folder, "Vask.slnx")))
        {
            folder = Path.GetDirectoryName(folder);
        }

        return Path.Combine(folder ?? ".", "content");
    }
}
