/*
 * Debug options that pause and resume the game through Utils.
 */
using Game.Integration;

namespace Game.Debugging;

public sealed class AppSimulationOptions() : VaskOptions("App")
{
    public void PauseGame() => Utils.PauseGame();

    public void Resume() => Utils.ResumeGame();
}
