using Engine;

namespace Game;

/// <summary>Holds the settings that can be tuned from afar.</summary>
public sealed class ConfigurationManager : Singleton<ConfigurationManager>
{
    /// <summary>All remote values have been read.</summary>
    public Action? OnRemoteConfigurationCompleted { get; set; }

    public ConfigurationSO ConfigurationSO => Tables.Get<ConfigurationSO>("configuration");

    public void Init()
    {
        ConfigurationSO.InitRemotes();
        OnRemoteConfigurationCompleted?.Invoke();
    }
}
