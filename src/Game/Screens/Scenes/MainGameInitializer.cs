using Engine;
using Game.Levels;

namespace Game.Screens;

/// <summary>Starts the main game on the first frame after its scene is built.</summary>
public sealed class MainGameInitializer : Component
{
    protected override void OnFirstFrame()
    {
        Layers.Setup();
        LevelManager.Instance.LoadNextLevel();
    }
}
