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
        Log.Written = Lines.Add; // the host reads its preferences at once
        Host = new Host(new HostOptions
        {
            Clock = Clock,
            Store = store ?? new MemoryStore(),
            Web = web,
            Game = typeof(DataManager).Assembly,
        });
        NetworkReachability.Answer = static () => true;
    }

    public static string ContentFolder { get; } = new HostOptions().Content;

    public Host Host { get; }

    public FakeTimeProvider Clock { get; }

    public List<string> Lines { get; } = [];

    public static string Document(string name) => File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Data", "Documents", name + ".json"));

    /// <summary>A store as an earlier run with this saved game left it.</summary>
    public static MemoryStore StoreWith(string document, int version = 5, string backup = "")
    {
        var store = new MemoryStore();
        using var run = new DataRun(store);
        Preferences.Set(OmbreluxConstants.STORAGE_LOCAL, document);
        Preferences.Set(OmbreluxConstants.STORAGE_VERSION, version);
        Preferences.Set(DataManager.OMBRELUX_STORAGE_BACKUP_KEY, backup);
        Preferences.Set(DataManager.FIRST_OPEN_KEY, 0);
        Preferences.Set(DataManager.APP_VERSION_KEY, "1.0.0");
        Preferences.Flush();
        return store;
    }

    /// <summary>The game as the data manager loads it.</summary>
    public VaskDB Load()
    {
        DataManager.Instance.Init();
        return DataManager.Instance.VaskDB;
    }

    /// <summary>Start what counts time and money, like the boot does.</summary>
    public VaskDB StartEconomy()
    {
        EventBusManager.Instance.Init();
        var game = Load();
        ConfigurationManager.Instance.Init();
        GameplayRuntimeConfig.Instance.Refresh();
        var clock = Host.Run(AppManager.Instance.Init());
        Host.RunUntil(() => clock.IsDone);
        EnergyManager.Instance.Init();
        CurrencyManager.Instance.Init();
        var daily = new DataDailyCalculator();
        Scenes.Add(new SceneObject { Components = [daily] });
        daily.Init();
        return game;
    }

    public void Dispose()
    {
        Host.Dispose();
        Log.Written = null;
    }
}
