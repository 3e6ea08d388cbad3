namespace Game;

/// <summary>Abilities take the place of cards when they are switched on.</summary>
public sealed class AbilityManager : Singleton<AbilityManager>
{
    public void Init() { }
}
