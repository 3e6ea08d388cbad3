using Game.Core;

namespace Game.App;

/// <summary>Owns the configuration root.</summary>
public sealed class ConfigurationManager : Singleton<ConfigurationManager>
{
    /// <summary>Raised after all remote values have been applied.</summary>
    public Action? OnRemoteConfigurationCompleted { get; set; }

    public ConfigurationSO ConfigurationSO => ConfigurationSO.Current;

    public void Init()
    {
        ConfigurationSO.InitRemotes();
        OnRemoteConfigurationCompleted?.Invoke();
    }

    protected override void OnEnabled() => Settings.Register(static () => ConfigurationSO.Current);
}
