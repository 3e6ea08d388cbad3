using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>Remote switch that enables the per-era overrides.</summary>
[Table]
public sealed class EarlyContentOpeningRemoteConfig
{
    public bool UseEarlyContentOpeningEraRemoteConfig;

    public void Init() => UseEarlyContentOpeningEraRemoteConfig =
        RemoteConfig.GetBool("use_early_content_opening_era_remote_config", UseEarlyContentOpeningEraRemoteConfig);
}
