using Game.Core;

namespace Game.Progression;

/// <summary>Entry point of abilities, which replace cards when enabled.</summary>
public sealed class AbilityManager : Singleton<AbilityManager>
{
    public static bool UseAbility => false;

    public void Init() { }
}
