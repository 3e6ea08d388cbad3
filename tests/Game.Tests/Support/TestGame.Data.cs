using Engine;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;

namespace Game.Tests;

// Helpers for games made by WithoutBoot.
internal sealed partial class TestGame
{
    /// <summary>The JSON of a sample saved game in Data/Documents.</summary>
    public static string SampleSave(string name) => File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Data", "Documents", name + ".json"));

    /// <summary>Banners and interstitials are on, and their removal is for sale.</summary>
    public static MemoryStore StoreWithAds()
    {
        var store = new MemoryStore();
        store.Write(ServiceSettings.FileName, """{"Advertisements":{"ShowsHouseAds":true}}""");
        return store;
    }

    /// <summary>A store that holds the given saved game JSON, which may be partial or corrupt.</summary>
    public static MemoryStore StoreWith(string json, int version = 5, string backup = "")
    {
        var store = new MemoryStore();
        using var game = WithoutBoot(store);
        Preferences.Set(OmbreluxConstants.STORAGE_LOCAL, json);
        Preferences.Set(OmbreluxConstants.STORAGE_VERSION, version);
        Preferences.Set(DataManager.OMBRELUX_STORAGE_BACKUP_KEY, backup);
        Preferences.Set(DataManager.FIRST_OPEN_KEY, 0);
        Preferences.Set(DataManager.APP_VERSION_KEY, "1.0.0");
        Preferences.Flush();
        return store;
    }

    /// <summary>Starts only the data manager.</summary>
    public VaskDB LoadSave()
    {
        DataManager.Instance.Init();
        return Data;
    }

    /// <summary>Starts only save data, configuration, the time service, energy, currencies and the daily reset.</summary>
    public VaskDB StartEconomy()
    {
        EventBusManager.Instance.Init();
        LoadSave();
        ConfigurationManager.Instance.Init();
        var timeServiceInit = Host.Run(AppManager.Instance.Init(TimeServiceFactory.Create()));
        WaitUntil(() => timeServiceInit.IsDone);
        EnergyManager.Instance.Init();
        CurrencyManager.Instance.Init(static () => GameplayRuntimeConfig.CurrentEra.IdleCurrencyType);
        var daily = new DataDailyCalculator();
        Scenes.Add(new SceneObject { Components = [daily] });
        daily.Init();
        return Data;
    }
}
