using Engine;

namespace Game;

/// <summary>Where the program enters the game.</summary>
public static class GameProgram
{
    /// <summary>Show the first scene. The host steps from then on.</summary>
    public static void Start(Host host) => Scenes.Load(new BootScene());
}
