namespace Game;

/// <summary>Whether abilities take the place of cards. The table alone decides.</summary>
public sealed class AbilityRemoteConfig
{
    public bool UseAbility;
}
