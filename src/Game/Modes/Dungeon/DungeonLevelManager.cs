using Game.Core;

namespace Game.Modes;

/// <summary>Dungeon level flow. No levels exist yet, so it returns to the main game.</summary>
public sealed class DungeonLevelManager : Singleton<DungeonLevelManager>
{
    public void Init() { }

    public void LoadNextLevel() => Object.Add(new ReturnToMainGame());
}
