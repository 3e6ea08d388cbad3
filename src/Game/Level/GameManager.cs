namespace Game;

/// <summary>Leads one run from its start to its end.</summary>
public sealed class GameManager : Singleton<GameManager>
{
    public void Setup() { }
}
