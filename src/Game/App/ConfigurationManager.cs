using Game.Core;
using Game.Data;

namespace Game.App;

/// <summary>Owns the configuration root.</summary>
public sealed class ConfigurationManager : Singleton<ConfigurationManager>
{
    /// <summary>Raised after all remote values have been applied.</summary>
    public event Action? OnRemoteConfigurationCompleted;

    public ConfigurationSO ConfigurationSO => ConfigurationSO.Current;

    public void Init()
    {
        ConfigurationSO.InitRemotes();
        OnRemoteConfigurationCompleted?.Invoke();
    }

    /// <summary>Lets all code reach its settings by type, without this root.</summary>
    public static void RegisterSettings()
    {
        Settings.RegisterRoot(static () => ConfigurationSO.Current);
        Settings.Register<IDevicePreferences>(static () => AppUsageData.Current);
    }

    protected override void OnEnabled() => RegisterSettings();
}
