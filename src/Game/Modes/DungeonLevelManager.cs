namespace Game;

/// <summary>The dungeon's levels. There are none yet: whoever gets here is led back to the main game.</summary>
public sealed class DungeonLevelManager : Singleton<DungeonLevelManager>
{
    public void Init() { }

    public void LoadNextLevel() => Object.Add(new WayBack());
}
