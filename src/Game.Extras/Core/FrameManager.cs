/*
 * Stops time by setting the global time scale to 0; resuming sets it to 1, whatever it was before.
 */
using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>Pauses and resumes game time.</summary>
public sealed class FrameManager : Singleton<FrameManager>
{
    public void PauseGame() => Time.Scale = 0;

    public void ResumeGame() => Time.Scale = 1;

    public bool IsPaused() => Time.Scale == 0;
}
