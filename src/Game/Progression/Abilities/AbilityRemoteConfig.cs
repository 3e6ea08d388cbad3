using Game.Data;

namespace Game.Progression;

/// <summary>Selects whether abilities replace cards.</summary>
public sealed class AbilityRemoteConfig
{
    public const string USE_ABILITY_KEY = "use_ability";

    public bool UseAbility;

    public void Init() => UseAbility = RemoteConfig.GetBool(USE_ABILITY_KEY, UseAbility);
}
