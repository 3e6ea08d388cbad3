namespace Game;

/// <summary>Prepares the numbers that rise over whoever is hit.</summary>
public sealed class DamageNumbersManager : Singleton<DamageNumbersManager>
{
    public void Init() { }
}
