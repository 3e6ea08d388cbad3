namespace Game;

/// <summary>Whether abilities take the place of cards.</summary>
public sealed class AbilityRemoteConfig
{
    public const string USE_ABILITY_KEY = "use_ability";

    public bool UseAbility;

    /// <summary>Not part of the start: there the table alone decides, so that no player loses the cards by a remote value.</summary>
    public void Init() => UseAbility = RemoteConfig.GetBool(USE_ABILITY_KEY, false);
}
