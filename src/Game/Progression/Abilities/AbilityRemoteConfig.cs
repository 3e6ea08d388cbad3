using Game.Data;

namespace Game.Progression;

/// <summary>Selects whether abilities replace cards.</summary>
public sealed class AbilityRemoteConfig
{
    public const string USE_ABILITY_KEY = "use_ability";

    public bool UseAbility;

    /// <summary>Not called at boot, so that a remote value cannot take away a player's cards.</summary>
    public void Init() => UseAbility = RemoteConfig.GetBool(USE_ABILITY_KEY, false);
}
