using Engine;
using Game.Core;

namespace Game.App;

/// <summary>Owns the configuration root.</summary>
public sealed class ConfigurationManager : Singleton<ConfigurationManager>
{
    /// <summary>Raised after all remote values have been applied.</summary>
    public Action? OnRemoteConfigurationCompleted { get; set; }

    public ConfigurationSO ConfigurationSO => Tables.Get<ConfigurationSO>("configuration");

    public void Init()
    {
        ConfigurationSO.InitRemotes();
        OnRemoteConfigurationCompleted?.Invoke();
    }
}
