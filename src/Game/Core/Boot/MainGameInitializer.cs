using Engine;

namespace Game;

/// <summary>Starts the main game when its scene stands.</summary>
public sealed class MainGameInitializer : Component
{
    protected override void OnFirstFrame()
    {
        LevelManager.Instance.Init();
        GameManager.Instance.Setup();
        LevelManager.Instance.LoadNextLevel();
    }
}
