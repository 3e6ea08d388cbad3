namespace Game;

/// <summary>The battle's levels. There are none yet: whoever gets here is led back to the main game.</summary>
public sealed class BattleLevelManager : Singleton<BattleLevelManager>
{
    public void Init() { }

    public void LoadNextLevel() => Object.Add(new WayBack());
}
