namespace Game;

/// <summary>The tower of bosses and its fund.</summary>
public sealed class TowerManager : Singleton<TowerManager>
{
    public void Init() { }
}
